import { bubble, level, OptionFlag, onAnyGesture, person, pic, place, pushButton, text, v, wordsOf } from '../kit/index.ts'

const spots = [v(-225, -60), v(-75, -60), v(85, -60), v(235, -60)]

export default level(
  150,
  OptionFlag,
  {
    title: '从小到大\n依次选择以下水果！',
    nodes: {
      table: place('table-top'),
      seller: person('granny', { pose: 'peek', face: 'smile' }, -130, 150, 220, { frames: [{ face: 'laugh' }] }),
      says: bubble('挑仔细哦！', 100, 150, { tail: -2, wrong: '挑花眼啦！' }),
      // The smallest fruit is drawn largest.
      watermelon: pic('watermelon', spots[2]!.x, spots[2]!.y, 96, { button: ['onBtn', '3'] }),
      apple: pic('red-apple', spots[1]!.x, spots[1]!.y, 120, { button: ['onBtn', '2'] }),
      cherry: pic('cherries', spots[0]!.x, spots[0]!.y, 150, { button: ['onBtn', '1'] }),
      carrot: pic('carrot', spots[3]!.x, spots[3]!.y, 110, { button: ['onBtn', '4'] }),
      numNode: ['1', '2', '3', '4'].map(number =>
        text(number, 0, 0, 64, { colour: '#f4454f', outline: '#ffffff', hidden: true, z: 3 }),
      ),
      okBtn: pushButton('确定', 0, -360, 230, { button: ['onOKBtn'] }),
    },
    hint: '比的是水果，不是画。有一样根本不是水果。',
    answer: '依次点樱桃、苹果、西瓜，胡萝卜不是水果，别点。再点“确定”。',
    caption: '胡萝卜：我回菜市场了，再见。',
    solve(f, n) {
      // Clears a wrong order that an earlier try has left.
      if (n.numNode[0]!.active) {
        f.tap(n.okBtn)
        f.wait(0.8)
      }
      for (const fruit of [n.cherry, n.apple, n.watermelon]) f.tap(fruit)
      f.tap(n.okBtn)
    },
    fail: (f, n) => f.tap(n.okBtn),
  },
  (l, n) => {
    let picked: number[] = []
    let last = 0
    const { seller, says, okBtn: okButton, numNode: num } = n
    const pick = (fruits: number[]) => {
      picked = fruits
      num.forEach((number, turn) => {
        const spot = spots[picked[turn]! - 1]
        number.active = !!spot
        if (spot) number.pos = v(spot.x, spot.y - 120)
      })
    }
    // A stroke on a fruit chooses it, too.
    for (const fruit of [n.cherry, n.apple, n.watermelon, n.carrot]) onAnyGesture(l, fruit)
    return {
      onBtn(_: unknown, code: string) {
        if (l.ignoresTouches) return
        l.clickMusic()
        const fruit = Number(code)
        // The second tap of a double tap is ignored; a later one takes the fruit back.
        if (fruit === last) return
        last = fruit
        l.after(0.7, () => {
          if (last === fruit) last = 0
        })
        pick(picked.includes(fruit) ? picked.filter(one => one !== fruit) : [...picked, fruit])
      },
      onOKBtn() {
        if (l.ignoresTouches) return
        if (picked.join() === '1,2,3') {
          seller.frame(1)
          l.sound('thanks')
          wordsOf(says).text = '聪明！送你！'
          for (const fruit of [n.cherry, n.apple, n.watermelon]) fruit.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
          l.playRightAction(l.root, v(235, -290))
          return
        }
        l.isPlaying = true
        pick([])
        l.wrongOn(okButton)
        l.after(0.6, () => {
          l.isPlaying = false
        })
      },
    }
  },
)
