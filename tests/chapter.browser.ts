/** A new player's first chapter, as a finger plays it. */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { closeServer, type GamePage, openPage } from './browser.ts'

const LIST = 'level_view/level_list/Node Container/Node Levels'
const PLAY = 'gameView/game_container'
const NAME = `${PLAY}/nodeScreen/nodeBox/labelName`
/**
 * The numbers give no order of play: this chapter runs through 1147, 1144 and then 1177.
 */
const inLevel = (number: number, node: string) => `${PLAY}/nodeContainer/movra_dasp_level${number}/${node}`

/**
 * One page serves all tests, so they build on each other in this order: the second expects 60
 * hearts and 2 keys because the first has spent nothing.
 */
let game: GamePage
beforeAll(async () => {
  game = await openPage('/')
})
afterAll(async () => {
  await game.close()
  await closeServer()
})

const words = (path: string) => game.read(({ find }, path) => find(path).text, path)

/** Waits until a node is shown and takes taps, then taps it. */
async function press(path: string) {
  // `see` only tells that the node is active in the tree. Half a second of game time then passes
  // before the tap, and `tap` looks up the place last, so it aims at where the node is by then.
  await game.see(path)
  await game.pass(0.5)
  await game.tap(path)
}

/**
 * Returns the texts as the labels show them, so they differ by bar: two keys read '2' above the
 * list, but 'x2' within a level.
 */
const counts = async (bar: string) => ({
  hearts: await words(`${bar}/nodeAssets/nodeLoveContainer/labelLove/#label`),
  keys: await words(`${bar}/nodeAssets/nodeKeyContainer/labelKey/#label`),
})
const chapters = () =>
  game.read(({ find }, list) => {
    // `list` comes in as an argument because this function runs in the page, where the constants
    // of the test do not exist.
    const cards = find(list).children.slice(0, 3)
    return cards.map(card => ({ isFinished: card.part('nodeFinish').active, showsTitle: card.part('nodeTitle').active }))
  }, LIST)

it('brings the first level before all that can wait, and judges nothing until it is whole', async () => {
  const requests: string[] = []
  let come = () => {}
  // A promise runs its function at once, so `come` already resolves `held` before the route can
  // wait for it.
  const held = new Promise<void>(resolve => (come = resolve))
  // The route must stand before the reload to see the page's requests from the first one on. It
  // holds back just the `book-pile` pictures, so the level stays incomplete until `come` is
  // called.
  await game.page.route('**/art/**', async route => {
    const { pathname } = new URL(route.request().url())
    requests.push(pathname)
    if (pathname.includes('/book-pile')) await held
    await route.continue()
  })
  await game.page.reload()
  await press(`${LIST}/Node Level`)
  await game.see(PLAY)
  await expect.poll(() => requests.some(path => path.includes('/homework-sheet'))).toBe(true)
  // Taps where the first level's boy will stand: until the level has loaded, this must cost no heart.
  await game.tap(`${PLAY}/nodeLoading/labelLoading`)
  await game.pass(5)
  const opponents = await game.read(
    ({ find }, screen) => find(screen).children.filter(one => one.active).length,
    `${PLAY}/nodeScreen`,
  )
  // Looked at while the level still waits for its picture: these may be requested later, but not
  // ahead of it.
  const podium = requests.filter(path => /cry\/cry|stand\/wink/.test(path))
  expect(podium).toEqual([])
  expect(opponents).toBe(0)
  expect(await counts('gameView/game_assets')).toEqual({ hearts: '60', keys: 'x2' })
  come()
  await game.see(inLevel(1147, 'people1'))
  // Leaves the next test a freshly loaded page, with no route in between.
  await game.page.unroute('**/art/**')
  await game.page.reload()
}, 120_000)

it('plays the first chapter with a slip, a hint, a skip and a pause, and nothing is lost', async () => {
  await game.see(LIST)
  expect(await counts('level_view/level_assets')).toEqual({ hearts: '60', keys: '2' })
  expect(await chapters()).toEqual([
    { isFinished: false, showsTitle: true },
    { isFinished: false, showsTitle: false },
    { isFinished: false, showsTitle: false },
  ])

  // In the first level: takes a new name, answers wrongly, reads a hint and finds the homework under the books.
  await press(`${LIST}/Node Level`)
  await press(`${PLAY}/nodeScreen/nodeBox/rename`)
  await press('popup_editName/nodeContent/#panel/nodeRandom')
  await press('popup_editName/nodeContent/#panel/nodeEdit')
  const name = await words(NAME)
  expect(name).not.toBe('自己')
  await press(inLevel(1147, 'people1'))
  await press('gameView/game_buttons/nodeTips')
  await game.see('popup_tips/nodeContent/#panel/nodeTipOne')
  expect(await words('popup_tips/nodeContent/#panel/nodeTipOne/labelOneTips')).toContain('书堆')
  await press('popup_tips/nodeContent/nodeClose')
  // The wrong answer took one of 60 hearts, and the hint one of 2 keys.
  expect(await counts('gameView/game_assets')).toEqual({ hearts: '59', keys: 'x1' })
  await game.drag(inLevel(1147, 'pile/book'), inLevel(1147, 'teacher'))
  await press('gameView/game_success/nodeContent/#panel/nodeRun')
  await game.see(inLevel(1144, 'bookNode1'))

  // Reloads the page in the middle of the second level, which then opens again.
  await game.page.reload()
  await game.see(LIST)
  expect(await counts('level_view/level_assets')).toEqual({ hearts: '59', keys: '1' })
  await press(`${LIST}/Node Level`)
  await game.see(inLevel(1144, 'bookNode1'))
  expect(await words(NAME)).toBe(name)

  // Skipping the level costs one key more than the player has: a video brings it.
  await press('gameView/game_buttons/Node Skip')
  await press('popup_skip/nodeContent/#panel/nodeGetKey')
  await game.pass(1)
  expect(await counts('gameView/game_assets')).toEqual({ hearts: '59', keys: 'x2' })
  // Takes both keys: 1 left after the hint, plus 1 for the video, minus 2 leaves the 0 that the
  // list shows at the end.
  await press('popup_skip/nodeContent/#panel/nodeSkip')
  await press('gameView/game_success/nodeContent/#panel/nodeRun')

  await game.see(inLevel(1177, 'nevusNode'))
  await game.drag(inLevel(1177, 'nevusNode'), inLevel(1177, 'rightFaceNode'))
  // The last level of the chapter ends in `game_finish`, whose button leads back to the list; the
  // two before it ended in `game_success`.
  await press('gameView/game_finish/nodeBack')
  await game.see(LIST)
  await game.page.reload()
  await game.see(LIST)
  expect(await counts('level_view/level_assets')).toEqual({ hearts: '59', keys: '0' })
  expect(await chapters()).toEqual([
    { isFinished: true, showsTitle: true },
    { isFinished: false, showsTitle: true },
    { isFinished: false, showsTitle: false },
  ])
  // The listeners belong to the page object and outlive reloads, so this covers the test before as
  // well.
  expect(game.complaints).toEqual([])
}, 300_000)

it('takes no heart for a thing that the phone has pulled out of the hand', async () => {
  await game.page.goto(new URL('?level=1305', game.page.url()).href)
  const lipstick = inLevel(1305, 'lipstick')
  await game.see(lipstick)
  const hearts = async () => Number((await counts('gameView/game_assets')).hearts)
  const before = await hearts()
  const lost: Record<string, number> = {}
  // Both losses count from `before`, not from the previous drag: if the cancelled drag took a
  // heart, the result would be 1 and 2 instead of 0 and 1.
  for (const end of ['touchCancel', 'touchEnd'] as const) {
    await game.drag(lipstick, inLevel(1305, 'human'), end)
    await game.pass(2)
    lost[end] = before - (await hearts())
  }
  expect(lost).toEqual({ touchCancel: 0, touchEnd: 1 })
}, 120_000)
