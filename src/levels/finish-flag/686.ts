import {
  bubble,
  FinishFlag,
  leadsTo,
  level,
  liesOn,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'
import type { Drop } from '../kit/touch/finger.ts'

const speeds = [1.6, -2.1, 1.3, -1.8]

export default level(
  686,
  FinishFlag,
  {
    title: '喂鱼，每条只喂一次。',
    nodes: {
      sea: place('underwater'),
      bagArray: [
        pic('cookie', 0, 150, 80, { z: 1 }),
        pic('fish', -200, 40, 110, { scaleX: -1 }),
        pic('tropical-fish', 150, -70, 110),
        pic('blowfish', -60, -180, 110, { scaleX: -1 }),
        pic('shark', 120, -290, 150),
      ],
      diver: person('diver', { pose: 'hold', hold: 'cookie' }, -245, -338, 190, { frames: [{ pose: 'cheer' }] }),
      says: bubble('喂过的别再喂！', 0, -385, { tail: 'left', size: 28 }),
    },
    hint: '吃过的鱼会大一圈，认准了再喂。',
    answer: '把饼干依次拖给四条不同的鱼，每条只喂一次。',
    caption: '七秒记忆是谣言，饼干它记得很牢。',
    checks: { playsOn: true },
    solve(f, n) {
      f.wait(1)
      for (const fish of n.bagArray.slice(1)) {
        if (Math.abs(fish.scaleX) > 1.02) continue
        f.drag(n.bagArray[0], fish)
        f.wait(0.8)
      }
    },
    fail(f, n) {
      const fish = n.bagArray[1]
      for (let i = 0; i < 2; i++) {
        f.drag(n.bagArray[0], fish)
        f.wait(0.5)
      }
    },
  },
  (l, n) => {
    const [food, ...fish] = n.bagArray
    const steps = [...speeds]
    const fed = new Set<unknown>()
    /** Seconds for which the food has touched one fish, named `before`: merely passing a fish does not feed it. */
    let touches = 0
    let before: Node | undefined
    let isResting = false
    // A fish can also be dragged to the food; it swims back afterwards.
    l.drag(fish, { top: true, drop: () => l.clickMusic() })
    leadsTo(l, n.diver, food)
    minds(l, n.diver, '它刚吃过！')
    l.drag(food, { top: true, gate: () => !isResting, drop })
    /** The fish on which the food was dropped: they may eat again, a fed fish that only swims past the food may not. */
    let given: Node[] = []
    function drop({ nudged }: Drop) {
      l.clickMusic()
      given = nudged ? [] : fish.filter(node => liesOn(food, node))
    }
    l.each(seconds => {
      if (l.isEnd) return
      swim(seconds)
      if (!isResting) nibble(seconds)
    })
    l.onRight = () => {
      n.diver.frame(1)
      wordsOf(n.says).text = '都吃饱了！'
      l.playRightAction(l.root, v(0, 150))
    }

    function swim(seconds: number) {
      fish.forEach((node, i) => {
        if (l.isHeld(node)) return
        node.y += (l.home(node).y - node.y) * Math.min(1, 5 * seconds)
        node.x += steps[i]!
        if (Math.abs(node.x) < 235 || node.x * steps[i]! < 0) return
        steps[i] = -steps[i]!
        node.scaleX = -node.scaleX
      })
    }

    function nibble(seconds: number) {
      const near = fish.filter(node => liesOn(food, node))
      const eater = near.find(node => !fed.has(node)) ?? near.find(node => l.isHeld(food) || given.includes(node))
      touches = eater && eater === before ? touches + seconds : 0
      before = eater
      if (eater && touches >= secondsToBite(eater)) feed(eater)
    }

    function secondsToBite(eater: Node) {
      if (fed.has(eater)) return 0.5
      return l.isHeld(food) ? 0.4 : 0
    }

    function feed(eater: Node) {
      const isNew = !fed.has(eater)
      touches = 0
      isResting = true
      l.release(food)
      fed.add(eater)
      if (isNew) fatten(eater)
      else l.wrongOn(food)
      if (fed.size === fish.length) {
        food.active = false
        return l.solve()
      }
      l.after(isNew ? 0 : 0.5, () => {
        const home = l.home(food)
        food.at(home.x, home.y + 120)
        food.run(moveTo(home.x, home.y, 0.2))
        l.after(0.25, () => {
          isResting = false
        })
      })
    }

    function fatten(eater: Node) {
      l.sound('gulp')
      // The fish grows at once: if its scale were animated, it could not turn round meanwhile.
      eater.scaleX *= 1.15
      eater.scaleY = 1.15
    }
  },
)
