/** Shows levels by themselves, one after the other, each at its start and solved: for the sheet of levels. */
import { loadFont } from '../../src/art/font.ts'
import { artUrl, usedArt } from '../../src/art/index.ts'
import { startView } from '../../src/engine/draw/gameView.ts'
import { Node, Stage } from '../../src/engine/index.ts'
import { addresses, pictures } from '../../src/engine/resources.ts'
import { gameEvents } from '../../src/framework/events.ts'
import { loadLevel } from '../../src/levels/index.ts'
import { Finger } from '../../src/levels/kit/test/finger.ts'
import { CARD } from '../../src/levels/levelCard.ts'

const frame = () => new Promise(done => requestAnimationFrame(done))

addresses.picture = artUrl
await loadFont('first')
const stage = new Stage()
const view = await startView(stage)
view.paused = true

let solve = async () => {}

async function draw() {
  for (let i = 0; i < 3; i++) {
    view.draw(1)
    await frame()
  }
}

/** Called by the sheet: `open` shows a level as it begins, `solve` its end. */
Object.assign(globalThis, {
  async open(number: number) {
    stage.top.removeChildren()
    // Some solutions end with a finger still down.
    for (let finger = 1; finger < 6; finger++) stage.touch('cancel', finger, 0, 0)
    stage.step()
    const card = stage.top.add(new Node('card'))
    card.mask = { shapes: [{ box: [CARD.x, CARD.y, CARD.width, CARD.height], round: CARD.round }] }
    const file = await loadLevel(number)
    const { root, nodes } = file.open(card)
    await pictures.preload(usedArt.keys()).catch(error => console.error(error))
    stage.skip(0.5)
    await draw()
    solve = async () => {
      let solved = false
      const owner = {}
      gameEvents.on('game_success2', () => (solved = true), owner)
      file.solve(new Finger(stage, root), nodes)
      stage.skip(30, () => solved)
      gameEvents.offAll(owner)
      await draw()
    }
  },
  solve: () => solve(),
})
document.body.dataset.ready = 'yes'
