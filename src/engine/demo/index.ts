/** Shows the engine's demo scene on a page of its own. */
import { consoleTools } from '../draw/console.ts'
import { fontFamilies } from '../draw/drawing.ts'
import { startView } from '../draw/gameView.ts'
import { environment } from '../environment.ts'
import { addresses, Stage } from '../index.ts'
import { demoScene } from './scene.ts'

addresses.picture = name => `/art/${name}.webp?size=200`
fontFamilies.push(await environment.loadFont('/art/kuaile.woff2', 'KuaiLe'))
const stage = new Stage()
demoScene(stage)
Object.assign(globalThis, { game: consoleTools(await startView(stage)) })
