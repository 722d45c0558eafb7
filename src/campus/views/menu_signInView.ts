/** The sign-in panel: a reward on each of seven days, however long the pauses between them. */
import type { Art } from '../../art/index.ts'
import { BADGE, SOFT_INK } from '../../art/palette.ts'
import { box, drawing, group, person, pic, text } from '../../art/scene.ts'
import { button, cardLook, dim, panel, plainButton, ribbon, roundButton, setLabel } from '../../art/ui/index.ts'
import { Cfg, MyConstans, TaskData } from '../../data/index.ts'
import {
  claimOnce,
  forever,
  type Node,
  type NodesOf,
  type Shape,
  type Shapes,
  type Spec,
  scaleTo,
  sineInOut,
} from '../../engine/index.ts'
import { MyTimeTool, statsCtl } from '../../framework/index.ts'
import { flyAwards } from '../../popups/flyRewards.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { view } from '../../shell/view.ts'
import { menuPanel } from '../panel.ts'

const MULTIPLE = 2
const days = Cfg.SignIn.rows
const awards: readonly Art[] = ['key', 'red-heart', 'sports-medal']

const tick: Shape[] = [
  { circle: [0, 0, 26], fill: '#43c463', stroke: '#ffffff', width: 4 },
  { path: 'M-12,0 L-3,9 L13,-10', stroke: '#ffffff', width: 8 },
]

/** Colours of a day's card. Today's has a rim like the chapter in play. */
const colours = {
  toCome: { fill: '#ffffff', head: '#ffe3ad', rim: undefined },
  today: { fill: '#fff3c4', head: '#ffb45c', rim: '#ff7a2f' },
  signed: { fill: '#e2f3d8', head: '#a3d98f', rim: undefined },
}
type DayState = keyof typeof colours

function ground(state: DayState, { width, height }: { width: number; height: number }): Shapes {
  const { fill, head, rim } = colours[state]
  const { shapes } = cardLook({ width, height, fill })
  const all: Shape[] = [...shapes, { box: [-width / 2 + 6, height / 2 - 52, width - 12, 46], round: 20, fill: head }]
  if (rim) all.push({ box: [-width / 2, -height / 2, width, height], round: 24, stroke: rim, width: 10 })
  return { kind: 'shapes', shapes: all }
}

const small = { width: 192, height: 196 }
const wide = { width: 612, height: 166 }

/** Today's card grows by as much whatever its width, or the last day's would leave the panel. */
const pulse = ({ width }: Node) => {
  const maxScale = 1 + 14 / width
  return forever(scaleTo(maxScale, 0.35, sineInOut), scaleTo(1, 0.35, sineInOut))
}

function dayCard(day: number, x: number, y: number): Spec {
  const { awardTypes, awardCounts } = days[day - 1]!
  const isLast = day === days.length
  const size = isLast ? wide : small
  const { width, height } = size
  const rewards = awardTypes.map((kind, i) =>
    isLast
      ? group(-170 + i * 190, -20, {
          children: {
            '#icon': pic(awards[kind - 1]!, -30, 0, 84),
            '#count': text(`x${awardCounts[i]}`, 48, 0, 38),
          },
        })
      : group(0, -14, {
          children: { '#icon': pic(awards[kind - 1]!, 0, 10, 80), '#count': text(`x${awardCounts[i]}`, 0, -52, 34) },
        }),
  )
  return {
    ...drawing(ground('toCome', size).shapes, x, y, [width, height], {
      children: {
        '#day': text(`第${day}天`, 0, height / 2 - 29, 30, { outlineWidth: 0 }),
        ...Object.fromEntries(rewards.map((reward, i) => [`#reward${i}`, reward])),
        ...(isLast && { '#gift': pic('wrapped-gift', 212, -14, 96) }),
        '#done': drawing(tick, width / 2 - 32, -height / 2 + 34, [52, 52]),
      },
    }),
  }
}

const scene = {
  '#dim': dim(),
  imgBg: group(0, -50, {
    children: {
      '#figure': person('tiantian', { pose: 'cheer' }, 0, 500, 215),
      '#panel': panel({
        width: 690,
        height: 880,
        children: {
          items: days.map((_, i) =>
            i === 6 ? dayCard(7, 0, -124) : dayCard(i + 1, ((i % 3) - 1) * 210, 280 - Math.floor(i / 3) * 210),
          ),
        },
      }),
      '#title': ribbon('签 到', 0, 443, { width: 370, size: 52 }),
      signInNode: group(0, -310, {
        children: {
          btnSignIn: button('签到', -160, 0, { width: 270, height: 112, size: 46 }),
          btnVideo: videoButton('2倍签到', 146, 0, { width: 300, height: 112, size: 42 }),
        },
      }),
      signInDoneNode: group(0, -290, {
        hidden: true,
        children: {
          '#words': text('今天奖励已领取，欢迎明天再来', 0, 22, 34, { colour: SOFT_INK, outlineWidth: 0 }),
          btnClose2: plainButton('关 闭', 0, -50),
        },
      }),
      allDoneNode: box(0, -290, 400, 80, {
        fill: BADGE,
        round: 40,
        hidden: true,
        children: { '#words': text('完成全部签到', 0, 0, 38) },
      }),
      btnClose: roundButton('close', 330, 430, { radius: 34 }),
    },
  }),
}

const task = TaskData.GetInstance()

/** The first day that is not signed in yet: today's, or tomorrow's if the player has already signed in today. */
const isNext = (day: number) => days.find(({ id }) => !task.checkSignInDoneById(id))?.id === day

function stateOf(day: number): DayState {
  if (task.checkSignInDoneById(day)) return 'signed'
  return isNext(day) && !task.getTodySignInDoneFlag() ? 'today' : 'toCome'
}

function nameOf(day: number) {
  if (!isNext(day)) return `第${day}天`
  return task.getTodySignInDoneFlag() ? '明天' : '今天'
}

function showDay(card: Node, day: number, state: DayState) {
  const isToday = state === 'today'
  card.show(ground(state, card))
  card.part('#done').active = state === 'signed'
  card.part('#day').text = nameOf(day)
  card.z = isToday ? 1 : 0
  card.stop()
  card.scale = 1
  if (isToday) card.run(pulse(card))
}

function show({ items, signInNode, signInDoneNode }: NodesOf<typeof scene>) {
  const isSigned = task.getTodySignInDoneFlag()
  for (const [i, card] of items.entries()) showDay(card, i + 1, stateOf(i + 1))
  signInNode.active = !isSigned
  signInDoneNode.active = isSigned
}

export default view('menu_signInView', scene, (v, n) => {
  const video = videoGuard(v)
  const close = menuPanel(v, n, { mayClose: () => !video.warnIfAdPending() })
  v.click(n.btnClose2, close)
  followVideoIcon(v, n.btnVideo)
  MyAnimationTool.scaleAnimation_continue(n.btnVideo, 0.08, 0.08)
  setLabel(n.btnVideo, `${MULTIPLE}倍签到`)
  show(n)
  // The player may have signed in from another browser tab.
  v.listen(MyConstans.msg.taskDone_daily, () => show(n))

  const warnIfSigned = () => v.showTipsUI('今天已经签到啦')
  function signIn(times: number, date: string) {
    const day = task.signIn(times, date)
    show(n)
    if (day === -1) return warnIfSigned()
    const card = n.items[day - 1]!
    pressStamp(card.part('#done'))
    flyAwards(days[day - 1]!, times, index => card.part(`#reward${index}`))
  }
  const gotoSignIn = (times: number, date = MyTimeTool.getDate()) =>
    claimOnce(`sign-in ${date}`, () => signIn(times, date), warnIfSigned)

  v.click(n.btnSignIn, () => !video.warnIfAdPending() && gotoSignIn(1))
  v.click(n.btnVideo, () => {
    if (video.warnIfAdPending()) return
    if (task.getTodySignInDoneFlag()) return show(n)
    statsCtl.sendMsg('rewarde_btn009')
    const date = MyTimeTool.getDate()
    video.watch(() => gotoSignIn(MULTIPLE, date))
  })
})
