import {
  bubble,
  ClickEvent,
  fadeTo,
  hold,
  level,
  liesOn,
  type Node,
  onAnyGesture,
  type PersonLook,
  person,
  place,
  pushButton,
  replies,
  text,
  v,
  wantsTap,
  wiggle,
} from '../kit/index.ts'

/** Seconds that a dance step takes. */
const BEAT = 0.3
/** Scale of the man and the granny who wait below the stage. */
const SMALL = 0.74
const FAINT = 75
const steps: PersonLook[] = [{ pose: 'cheer' }, { pose: 'kick', face: 'laugh' }, { pose: 'hips', face: 'laugh' }]

export default level(
  1314,
  ClickEvent,
  {
    title: '创造一支动作整齐的\n双人舞蹈组合！',
    nodes: {
      floor: place('stage'),
      human2: person('xiaohong', { pose: 'dance' }, -95, -75, 270, { frames: steps }),
      // A faint copy of the dancing girl marks the place of her missing partner.
      stage: person('xiaohong', { pose: 'dance' }, 105, -75, 270, { opacity: FAINT, breathes: false }),
      human1: person('xiaohong', { pose: 'dance' }, 105, -75, 270, { hidden: true, frames: steps }),
      human3: person('bigman', { pose: 'shrug', face: 'smile' }, -215, -325, 270, {
        z: 1,
        scale: SMALL,
        frames: [{ pose: 'jump' }, { pose: 'fall', face: 'dizzy', flip: true }, { pose: 'fight', face: 'pain' }],
      }),
      human4: person('granny', { pose: 'hips', face: 'smirk' }, 215, -325, 270, {
        z: 1,
        scale: SMALL,
        frames: [{ pose: 'wave' }, { pose: 'kick', face: 'pain' }, { pose: 'bow', face: 'dizzy' }],
      }),
      infoLblNode1: text('候选1', -90, -390, 34),
      infoLblNode2: text('候选2', 90, -390, 34),
      copyBtn: pushButton('复制', -95, 125, 170, { hidden: true }),
      dialog1: bubble('我需要一个舞伴', -95, 128, { size: 28, by: 'human2', wrong: '我要求可高了！' }),
      dialog2: bubble('好不协调呀！', -95, 128, { size: 28, by: 'human2', hidden: true }),
    },
    hint: '谁的动作能和她一模一样？长按她试试。',
    answer: '按住跳舞的女孩一秒，点跳出来的“复制”。',
    caption: '女孩：和我最默契的，还是我。',
    solve(f, n) {
      f.wait(3.5)
      if (!n.copyBtn.active) f.hold(n.human2, 1.3)
      f.tap(n.copyBtn)
    },
    fail: (f, n) => f.drag(n.human3, n.stage),
  },
  (l, n) => {
    replies(l, n.human3, '我跳不动！')
    replies(l, n.human4, '我膝盖疼！')
    const { human2: girl, human1: copy, stage: faintCopy, copyBtn: copyButton, dialog1, dialog2 } = n
    // Two who duck at different moments do not dance in step.
    l.staysCalm(girl, copy)
    /** Whether somebody dances on the stage who cannot keep step. */
    let isTrying = false
    const canCopy = () => !copyButton.active && !isTrying
    const dance = (who: Node, beats: number, late = 0) => {
      for (let beat = 0; beat < beats; beat++) {
        l.after((beat + late) * BEAT, () => {
          who.frame((beat + 1) % (steps.length + 1))
          l.clickMusic()
        })
      }
      l.after((beats + late) * BEAT, () => who.frame(0))
    }
    for (const [one, label] of [
      [n.human3, n.infoLblNode1],
      [n.human4, n.infoLblNode2],
    ] as const) {
      const show = (onStage: boolean) => {
        isTrying = onStage
        one.scale = onStage ? 1 : SMALL
        for (const other of [faintCopy, label]) other.active = !onStage
        dialog2.active = false
        dialog1.active = !onStage && !copyButton.active
      }
      l.drag(one, {
        gate: () => !isTrying,
        grab: () => l.clickMusic(),
        drop({ nudged }) {
          if (nudged || !liesOn(one, faintCopy)) return l.miss(one)
          show(true)
          one.pos = faintCopy.pos
          dance(one, 8)
          dance(girl, 7, 1)
          l.after(1.5, () => {
            l.sound('noThanks')
            l.pop(dialog2, 0.2)
          })
          l.after(3, () => {
            show(false)
            l.miss(one)
          })
        },
      })
    }
    l.tap(faintCopy, () => wiggle(girl))
    // Dragging the dancing girl does not help: the empty place beside her wiggles.
    wantsTap(l, girl, () => wiggle(faintCopy))
    // While a finger rests on the girl or on her faint copy, the copy grows more solid.
    for (const node of [girl, faintCopy]) {
      node.on('start', () => {
        if (l.ignoresTouches || !canCopy()) return
        l.clickMusic()
        faintCopy.run(fadeTo(220, 1))
      })
      node.on('up', () => {
        faintCopy.stop()
        faintCopy.opacity = FAINT
      })
      hold(l, node, 1, () => {
        if (!canCopy()) return
        l.clickMusic()
        dialog1.active = false
        l.pop(copyButton)
      })
    }
    onAnyGesture(l, copyButton, () => {
      if (isTrying) return
      l.isEnd = true
      l.sound('disco')
      copyButton.active = false
      l.swap(faintCopy, copy)
      l.pop(copy)
      l.at({
        0.4() {
          dance(girl, 7)
          dance(copy, 7)
          n.human4.frame(1)
        },
        2.5: () => l.playRightAction(l.root, v(0, -300)),
      })
    })
  },
)
