import { expect, test, vi } from 'vitest'
import { breakingHeart } from '../art/people/animatedEffects.ts'
import { artOfFigure } from '../art/people/skeleton.ts'
import { MyConstans } from '../data/index.ts'
import { pictures } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { view } from '../shell/view.ts'
import { assetsBar } from './assetsBar.ts'
import { breakHearts } from './breakHearts.ts'
import { part, testScreen } from './testing.ts'

const file = view('game_assets', assetsBar(), (v, n) => breakHearts(v, n.labelLove))

test('a lost heart is whole until its halves have come, breaks each time, and is whole again', async () => {
  const halves = artOfFigure(breakingHeart)
  const gone: string[] = []
  let come = () => {}
  const late = new Promise<void>(resolve => (come = resolve))
  pictures.plug({ load: name => late.then(() => name), unload: (_, name) => void gone.push(name) })
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const screen = testScreen()
  const bar = file.open(screen.stage.top)
  const [whole, broken] = part(bar, 'labelLove').children.filter(({ name }) => name === '#icon')
  const seen = () => [whole!.active && whole!.scale, broken!.visible && !!broken!.find('skeleton/figure')]
  const lose = async () => {
    gameEvents.emit(MyConstans.msg.loveBroken)
    const atOnce = seen()
    await new Promise(resolve => setTimeout(resolve))
    return [atOnce, seen()]
  }
  expect((await lose())[1]).toEqual([1, false])
  come()
  await vi.waitFor(() => expect(seen()).toEqual([false, true]))
  // Loses a heart while the previous one still falls, while the whole one grows again, and at rest.
  for (const seconds of [0.5, 1, 2]) {
    screen.stage.skip(seconds)
    expect(await lose()).toEqual([
      [1, false],
      [false, true],
    ])
  }
  screen.stage.skip(2)
  expect(seen()).toEqual([1, false])
  bar.remove()
  pictures.dropUnused()
  expect(gone).toEqual(expect.arrayContaining(halves))
})
