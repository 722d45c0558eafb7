/** Shows one level by itself, then solved: for the sheet of levels. */
import { loadFont } from '../../src/art/font.ts'
import { artUrl, usedArt } from '../../src/art/index.ts'
import { startView } from '../../src/engine/draw/gameView.ts'
import { Node, Stage } from '../../src/engine/index.ts'
import { addresses, pictures } from '../../src/engine/resources.ts'
import { loadLevel } from '../../src/levels/index.ts'
import { Finger } from '../../src/levels/kit/finger.ts'

const said = (name: string) => {
  document.body.dataset.shown = name
}
const frame = () => new Promise(done => requestAnimationFrame(done))

addresses.picture = artUrl
await loadFont()
const stage = new Stage()
const view = await startView(stage)
view.paused = true

const card = stage.top.add(new Node('card'))
card.mask = { shapes: [{ box: [-351, -500, 702, 790], round: 40 }] }
const file = await loadLevel(Number(new URLSearchParams(location.search).get('level')))
const { root, nodes } = file.open(card)
await pictures.preload(usedArt.keys()).catch(error => console.error(error))

async function show(name: string) {
  for (let i = 0; i < 3; i++) {
    view.draw(1)
    await frame()
  }
  said(name)
}

stage.skip(0.5)
await show('start')
addEventListener('solve', async () => {
  let solved = false
  const { gameEvents } = await import('../../src/framework/events.ts')
  gameEvents.on('game_success2', () => {
    solved = true
  })
  file.solve(new Finger(stage, root), nodes)
  stage.skip(30, () => solved)
  await show('solved')
})
