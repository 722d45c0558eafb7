import {
  area,
  bubble,
  level,
  minds,
  moveTo,
  person,
  pic,
  place,
  rightMark,
  rub,
  SceneState,
  text,
  wordsOf,
} from '../kit/index.ts'

/** px for which the belly must be rubbed: more than one stroke straight across it. */
const ENOUGH = 400

export default level(
  956,
  SceneState,
  {
    title: '帮助大熊度过这场臭气！',
    nodes: {
      wood: place('forest'),
      bearNode1: pic('bear-crying', -150, -150, 320),
      growl: text('咕噜噜', -150, -232, 38, { angle: -8, colour: '#8f5a3a', outline: '#fffdf5' }),
      bearNode2: pic('bear-standing', -150, -150, 330, { hidden: true }),
      touchNode: area(-150, -180, 260, 250),
      manNode1: person('woodcutter', { pose: 'sit', face: 'smirk' }, 205, -190, 290, { button: ['onClick'] }),
      manNode2: person('woodcutter', { pose: 'fall', face: 'dizzy' }, 205, -190, 290, {
        hidden: true,
        z: 1,
        frames: [{ pose: 'sit', face: 'dizzy' }],
      }),
      sock: pic('sock-with-holes', 85, -290, 100, { button: ['onBtn', '1'] }),
      '#stink': pic('smelly-cloud', 85, -200, 110),
      fartNode: pic('smelly-cloud', -60, -190, 240, { hidden: true, z: 2 }),
      potato: pic('roasted-sweet-potato', -270, -385, 90),
      maskNode: pic('face-mask', -120, -390, 100),
      tapeNode: pic('adhesive-bandage', 30, -390, 90),
      roseNode: pic('rose', 160, -390, 100),
      says: bubble('脱了鞋，真舒服', 170, 40, { size: 28 }),
      moans: bubble('肚子也在闹！', -150, 65, { size: 30, by: 'bearNode1', hidden: true }),
      rightNode: rightMark(-150, 75),
    },
    hint: '以臭攻臭。大熊吃了好多红薯，肚子胀胀的。',
    answer: '在大熊的肚子上来回揉，揉出一个更大的。',
    caption: '大熊：不好意思，我先动的肚子。',
    solve: (f, n) => f.rub(n.touchNode, 16, 90),
    fail: (f, n) => f.tap(n.sock),
  },
  (l, n) => {
    const { touchNode, bearNode1, growl, fartNode, manNode1: man } = n
    l.setTouch([n.maskNode, n.tapeNode, n.roseNode])
    const moan = () => {
      growl.run(l.pulse(1.3, { times: 2, seconds: 0.24 }))
      l.say(n.moans, 1.5)
    }
    l.tap(touchNode, moan)
    minds(l, bearNode1, '熏得我掉毛！')
    l.setTouch(n.potato, [
      {
        on: bearNode1,
        run() {
          n.potato.active = false
          l.clickMusic()
          moan()
        },
      },
    ])
    rub(l, touchNode, distance => {
      growl.scale = 1 + distance / 800
      if (distance < ENOUGH || l.isEnd) return
      n.moans.active = false
      l.isEnd = true
      l.clickMusic()
      bearNode1.run(l.pulse(1.2, { seconds: 0.2 }))
      l.at({
        0.2() {
          l.swap(bearNode1, n.bearNode2)
          growl.active = false
          l.sound('burp')
          l.appear(fartNode, 0.1)
        },
        0.4: () => fartNode.run(moveTo(man.x, fartNode.y, 0.4)),
        0.9() {
          l.swap(man, n.manNode2)
          wordsOf(n.says).text = '你赢了……'
          l.sound('faint')
        },
        1.3() {
          fartNode.active = false
          n.manNode2.frame(1)
          l.playRightAction()
        },
      })
    })
    return { onClick: () => l.isEnd || l.clickMusic() }
  },
)
