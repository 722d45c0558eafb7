import { bubble, ClickEvent, level, moveTo, person, pic, place, pushButton, text, v, wordsOf } from '../kit/index.ts'

const spots = [-60, -30, 0, 30, 60]

export default level(
  1357,
  ClickEvent,
  {
    title: '帮助妹妹赢得比赛！',
    nodes: {
      room: place('new-year', { ground: -165 }),
      sister: person('sister', { pose: 'sit', face: 'worried' }, -185, -60, 230, {
        frames: [
          { pose: 'sit', face: 'full' },
          { pose: 'cheer', face: 'laugh' },
          { pose: 'cry', face: 'cry' },
        ],
      }),
      rival: person('pangpang', { pose: 'sit', face: 'smirk' }, 185, -40, 290, {
        frames: [
          { pose: 'sit', face: 'full' },
          { pose: 'cry', face: 'cry' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      dish1: pic('plate', -185, -245, 250),
      dish2: pic('plate', 185, -245, 250),
      rivals: spots.map(x => pic('jiaozi', 185 + x * 1.3, -225, 66)),
      hers: spots.map((x, i) => pic('jiaozi', -185 + x * 1.5, i % 2 ? -195 : -240, 72, { z: 1 })),
      startBtn: pushButton('开始', 0, -390, 220),
      infoLblNode: text('比赛中…', 0, 170, 40, { hidden: true }),
      dialog: bubble('谁赢，压岁钱多一倍！', 60, 150, { size: 26 }),
    },
    hint: '妹妹吃得慢，那就少吃几个。',
    answer: '先把妹妹盘子里的饺子拖几个到对手盘子里，再点“开始”。',
    caption: '对手：我怎么越吃越多？',
    solve(f, n) {
      f.wait(8)
      const others = n.hers.filter(one => one.x < 0)
      for (const one of others.slice(3)) f.drag(one, n.dish2)
      f.tap(n.startBtn)
      f.wait(5)
    },
    fail(f, n) {
      f.tap(n.startBtn)
      f.wait(6)
    },
  },
  (l, n) => {
    const { hers, rivals, sister, rival, dialog } = n
    const given = new Set<unknown>()
    let races = false
    const words = wordsOf(dialog).text
    hers.forEach((one, i) => {
      l.prop(one, {
        onto: n.dish2,
        tapFree: true,
        grabSound: true,
        gate: () => !races && !given.has(one),
        done() {
          l.clickMusic()
          // One is hers: without any there is nothing to race for.
          if (given.size === hers.length - 1) return l.goHome(one)
          given.add(one)
          one.run(moveTo(185 + (i - 2) * 40, -265, 0.1))
        },
      })
    })
    l.tapWrong(sister, rival)
    /** How many fifths of a second it takes. */
    const eats = (plate: typeof hers, each: number, who: typeof sister) => {
      plate.forEach((one, i) => {
        l.after((i + 1) * each * 0.2, () => {
          one.active = false
          who.frame(1)
        })
      })
      return plate.length * each
    }
    l.tap(n.startBtn, () => {
      if (races) return
      races = true
      l.clickMusic()
      dialog.active = false
      n.infoLblNode.active = true
      const left = eats(
        hers.filter(one => !given.has(one)),
        3,
        sister,
      )
      const right = eats([...rivals, ...hers.filter(one => given.has(one))], 2, rival)
      l.after(Math.min(left, right) * 0.2 + 0.1, () => {
        n.infoLblNode.active = false
        dialog.active = true
        const wins = left < right
        sister.frame(wins ? 2 : 3)
        rival.frame(wins ? 2 : 3)
        if (wins) {
          l.isEnd = true
          wordsOf(dialog).text = '我赢啦！'
          return l.after(0.4, () => l.playRightAction(l.root, v(0, -60)))
        }
        l.wrongOn(sister)
        l.after(2.2, () => {
          given.clear()
          for (const one of [...hers, ...rivals]) {
            one.active = true
            one.pos = l.home(one)
          }
          sister.frame(0)
          rival.frame(0)
          wordsOf(dialog).text = words
          races = false
        })
      })
    })
  },
)
