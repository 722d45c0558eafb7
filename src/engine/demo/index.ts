/** The demo scene on the page. */
import { consoleTools } from '../draw/console.ts'
import { startView } from '../draw/gameView.ts'
import { addresses, Stage } from '../index.ts'
import { demoScene } from './scene.ts'

addresses.picture = name => `/art/${name}.webp?size=200`
document.fonts.add(await new FontFace('KuaiLe', 'url(/art/kuaile.woff2)').load())
const stage = new Stage()
demoScene(stage)
Object.assign(globalThis, { game: consoleTools(await startView(stage)) })
