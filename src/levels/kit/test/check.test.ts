/** Tests the checks themselves: each of these levels has one fault, which they must report. */
import { expect, it } from 'vitest'
import { WRONG_ANSWER } from '../../../sound/index.ts'
import { area, bubble, ClickEvent, level, OptionFlag, person, pic, wordsOf } from '../index.ts'
import { examine } from './check.ts'
import { noTexts } from './play.ts'
import { reason } from './reason.ts'

const data = { ...noTexts, fail: 'none' as const }
const ball = pic('soccer-ball', -150, -200, 120)
const goal = pic('goal-net', 150, -200, 200)

const faults = {
  'widen the rule until --try': () =>
    level(1, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => f.drag(n.ball, n.goal) }, (l, n) =>
      // The level wants the ball in the very middle of the goal, and no player knows where that is.
      l.drag(n.ball, { drop: () => Math.hypot(n.ball.x - n.goal.x, n.ball.y - n.goal.y) < 5 && l.playRightAction() }),
    ),
  'cannot be solved after random play': () =>
    level(2, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => f.tap(n.ball) }, (l, n) => {
      let spoilt = false
      l.tap(n.goal, () => {
        spoilt = true
      })
      l.tap(n.ball, () => spoilt || l.playRightAction())
    }),
  'the solution touches "goal", and nothing happens': () =>
    level(3, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => [f.tap(n.goal), f.tap(n.ball)] }, (l, n) => {
      l.tap(n.goal, () => {})
      l.tap(n.ball, () => l.playRightAction())
    }),
  'the bubble "says" lies on the face of "boy"': () =>
    level(
      4,
      OptionFlag,
      {
        ...data,
        nodes: { boy: person('xiaoming', {}, 0, -200, 300), says: bubble('！', 0, -140), door: area(250, -200, 100, 100) },
        solve: (f, n) => f.tap(n.door),
      },
      (l, n) => l.tap(n.door, () => l.playRightAction()),
    ),
  '"谢谢你！" is gone before one can read it': () =>
    level(
      15,
      OptionFlag,
      { ...data, nodes: { ball, says: bubble('谢谢你！', 0, 100, { hidden: true }) }, solve: (f, n) => f.tap(n.ball) },
      (l, n) =>
        l.tap(n.ball, () => {
          n.says.active = true
          l.after(0.5, () => {
            n.says.active = false
            l.playRightAction()
          })
        }),
    ),
  'nobody minds the wrong answer': () =>
    level(
      16,
      OptionFlag,
      {
        ...noTexts,
        nodes: { ball, goal, boy: person('xiaoming', {}, 0, -200, 300) },
        solve: (f, n) => f.tap(n.ball),
        fail: (f, n) => f.tap(n.goal),
      },
      (l, n) => {
        l.tap(n.ball, () => l.playRightAction())
        l.tap(n.goal, () => l.wrongOn(n.goal))
      },
    ),
  '"球在哪？" does not come back after the wrong answer': () =>
    level(
      17,
      OptionFlag,
      {
        ...noTexts,
        nodes: { ball, goal, says: bubble('球在哪？', 0, 100) },
        solve: (f, n) => f.tap(n.ball),
        fail: (f, n) => f.tap(n.goal),
      },
      (l, n) => {
        l.tap(n.ball, () => l.playRightAction())
        l.tap(n.goal, () => {
          wordsOf(n.says).text = '不对！'
          l.wrongOn(n.goal)
        })
      },
    ),
  '"stone" has no part in the solution, but pulling it solves': () =>
    level(
      5,
      OptionFlag,
      { ...data, nodes: { ball, goal, stone: pic('rock', 0, -380, 100) }, solve: (f, n) => f.tap(n.ball) },
      (l, n) => {
        l.tap(n.ball, () => l.playRightAction())
        l.drag(n.stone, { drop: () => n.stone.meets(n.ball) && l.playRightAction() })
      },
    ),
  '"ball" nudged costs a heart': () =>
    level(6, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => f.drag(n.ball, n.goal) }, (l, n) =>
      l.drag(n.ball, { drop: () => (n.ball.meets(n.goal) ? l.playRightAction() : l.wrongOn(n.ball)) }),
    ),
  'a stroke on "ball" is an answer, but "goal" is deaf to it': () =>
    level(
      7,
      OptionFlag,
      { ...noTexts, nodes: { ball, goal }, solve: (f, n) => f.tap(n.ball), fail: (f, n) => f.tap(n.goal) },
      (l, n) => {
        n.ball.on('up', () => l.playRightAction())
        l.tap(n.goal, () => l.wrongOn(n.goal))
      },
    ),
  'while the closing scene plays, "goal"': () =>
    // The level's mark comes late, and `isEnd` is not set before that.
    level(9, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => f.tap(n.ball) }, (l, n) => {
      l.tap(n.ball, () => l.after(1, () => l.playRightAction()))
      l.tapWrong(n.goal)
    }),
  'taps and pulls keep it from being solved': () =>
    level(10, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => f.tap(n.ball) }, (l, n) => {
      let spoilt = false
      l.tap(n.goal, () => {
        spoilt = true
      })
      l.tap(n.ball, () => l.after(1, () => spoilt || l.playRightAction()))
    }),
  'tapWrong on "goal" does nothing': () =>
    level(14, ClickEvent, { ...data, nodes: { ball, goal }, solve: (f, n) => f.drag(n.ball, n.goal) }, (l, n) => {
      l.tapWrong(n.goal)
      l.prop(n.ball, { onto: n.goal, done: () => l.playRightAction() })
    }),
  '"mist" cannot be seen': () =>
    level(
      13,
      OptionFlag,
      { ...data, nodes: { ball, mist: pic('fog', 150, -200, 200, { opacity: 0.5 }) }, solve: (f, n) => f.tap(n.ball) },
      (l, n) => l.tap(n.ball, () => l.playRightAction()),
    ),
  '"sign" lies over the question': () =>
    level(
      11,
      OptionFlag,
      { ...data, title: '点“错”！', nodes: { sign: area(0, 275, 60, 60) }, solve: (f, n) => f.tap(n.sign) },
      (l, n) => l.tap(n.sign, () => l.playRightAction()),
    ),
  'the solution fails or costs a heart at 6 pictures a second': () =>
    // The second tap must follow within 0.16 s: at a low frame rate no player is that quick.
    level(12, OptionFlag, { ...data, nodes: { ball, goal }, solve: (f, n) => [f.tap(n.goal), f.tap(n.ball)] }, (l, n) => {
      let isOpen = false
      l.tap(n.goal, () => {
        isOpen = true
        l.after(0.16, () => (isOpen = false))
      })
      l.tap(n.ball, () => isOpen && l.playRightAction())
    }),
  '3 hearts are lost by thinking for three minutes': () =>
    level(8, OptionFlag, { ...data, nodes: { ball }, solve: (f, n) => f.tap(n.ball) }, (l, n) => {
      l.tap(n.ball, () => l.playRightAction())
      l.root.every(50, () => l.sound(WRONG_ANSWER))
    }),
}

it.each(Object.entries(faults))('%s', (complaint, make) => {
  const { complaints } = examine(make(), { hands: 6, random: 20, thoughtless: 20 })
  expect(complaints.join('\n')).toContain(complaint)
})

it('an error is told with the line of the level in which it began', () => {
  const error = new Error('no ball')
  error.stack = `Error: no ball
    at OptionFlag.drag (/game/src/levels/kit/touch/drag.ts:60:5)
    at open (/game/src/levels/option-flag/36.ts:27:9)
    at play (/game/src/levels/kit/test/play.ts:63:5)`
  expect(reason(error)).toBe('no ball (src/levels/option-flag/36.ts:27)')
})
