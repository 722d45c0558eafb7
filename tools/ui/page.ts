/** All parts of screens on one page. */
import { loadFont } from '../../src/art/font.ts'
import { artUrl, usedArt } from '../../src/art/index.ts'
import { person, pic } from '../../src/art/scene.ts'
import * as ui from '../../src/art/ui/index.ts'
import { startView } from '../../src/engine/draw/gameView.ts'
import { build, Stage } from '../../src/engine/index.ts'
import { addresses, pictures } from '../../src/engine/resources.ts'

addresses.picture = artUrl
await loadFont()
const stage = new Stage()
build(
  {
    ground: ui.ground('list'),
    top: ui.wavyTop(),
    hearts: ui.pill('red-heart', -265, 575, { plus: () => {}, count: '58' }),
    keys: ui.pill('key', -40, 575, { plus: () => {}, count: '3' }),
    back: ui.button('返回', -279, 440, () => {}, { colour: 'back', width: 120, height: 104, size: 36 }),
    again: ui.button('重来', -139, 440, () => {}, { colour: 'restart', width: 120, height: 104, size: 36 }),
    hint: ui.button('提示', 61, 440, () => {}, { colour: 'hint', width: 240, height: 104, size: 42, icon: 'light-bulb' }),
    skip: ui.button('跳过', 271, 440, () => {}, { colour: 'skip', width: 140, height: 104, size: 36 }),
    panel: ui.panel(0, -20, 620, 560, {
      ribbon: ui.ribbon('恭喜过关', 0, 280),
      close: ui.roundButton('close', 296, 266, () => {}),
      shine: ui.shine(0, 90, 130),
      prize: pic('wrapped-gift', 0, 90, 150),
      bar: ui.progressBar(0, -50, 400, 0.6),
      next: ui.button('继续', 110, -190, () => {}, { colour: 'go', width: 266, size: 50 }),
      video: ui.button('双倍', -150, -190, () => {}, { colour: 'video', width: 220, height: 90, icon: 'clapper-board' }),
      badge: ui.badge('76', -220, 120),
      dot: ui.redDot(250, 120),
    }),
    left: ui.roundButton('left', -110, -360, () => {}),
    page: ui.badge('1/17', 0, -360, { fill: '#ffffff', width: 130 }),
    right: ui.roundButton('right', 110, -360, () => {}),
    card: ui.card(-200, -520, 300, 200, { who: person('xiaoming', { pose: 'wave' }, 0, 0, 170) }),
    decline: ui.plainButton('不用了', 150, -460, () => {}),
    toast: ui.toast('敬请期待!', 150, -560),
  },
  stage.top,
)
const view = await startView(stage)
await pictures.preload(usedArt.keys()).catch(console.error)
await new Promise(done => setTimeout(done, 300))
view.draw(1)
document.body.dataset.shown = 'start'
