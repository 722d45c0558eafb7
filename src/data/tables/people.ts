/** The pupils and teachers who may join, what each one costs, and the exchange offers. */
import type { Who } from '../../art/people/names.ts'
import { table } from '../table.ts'

/** How a pupil or a teacher is won. `play`: pupils with a chapter, teachers by class hours. */
export const personUnlock = { play: 1, videos: 2, medals: 3 } as const

interface PersonCfg {
  id: number
  name: string
  /** Which figure of the cast is drawn. */
  who: Who
  unlockKind: (typeof personUnlock)[keyof typeof personUnlock]
  /** The price in class hours, videos or medals. */
  unlockNum: number
  gender: '女' | '男'
  describe: string
}

type Place = readonly [x: number, y: number]
export interface StudentCfg extends PersonCfg {
  /** Where the feet are drawn under the desk. */
  lFootPos: Place
  RFootPos: Place
  footScale: number
}

export interface TeacherCfg extends PersonCfg {
  lv?: number
}

const feet = (lFootPos: Place, RFootPos: Place, footScale = 0.9) => ({ lFootPos, RFootPos, footScale })

const girl = { gender: '女' } as const
const boy = { gender: '男' } as const
const videos = (unlockNum: number) => ({ unlockKind: personUnlock.videos, unlockNum })
const medals = (unlockNum: number) => ({ unlockKind: personUnlock.medals, unlockNum })
const inPlay = (unlockNum: number) => ({ unlockKind: personUnlock.play, unlockNum })

export const students = table<StudentCfg>('Student', [
  {
    name: '阿舞',
    who: 'xueer',
    describe: '走路像跳舞，发箍从来不歪。别人刚抄完题目，她的答案已经谢幕了，唯一的对手是八百米。',
    ...girl,
    ...videos(3),
    ...feet([-2.938, -278.82], [76.922, -267.82]),
  },
  {
    name: '甜甜',
    who: 'tiantian',
    describe: '她一笑全班跟着笑，包括正在挨批评的那位。梦想是当主持人，先拿课间广播练手。',
    ...girl,
    ...videos(3),
    ...feet([-1.468, -275.88], [78.597, -268.29]),
  },
  {
    name: '小红',
    who: 'xiaohong',
    describe: '收作业比闹钟还准的课代表。谁昨晚没写完，她隔着两条走廊都能闻出来。',
    ...girl,
    ...inPlay(1),
    ...feet([14.157, -275.88], [89.8, -271.29]),
  },
  {
    name: '茉莉',
    who: 'moli',
    describe: '说话轻轻的，成绩稳稳的。全班吵翻天时她在看书，书里还夹着一本更好看的书。',
    ...girl,
    ...inPlay(2),
    ...feet([-5.661, -276.597], [76.645, -268.206]),
  },
  {
    name: '圆圆',
    who: 'yuanyuan',
    describe: '传说她的丸子头里藏着零食。离午饭还有三分钟，她的肚子会先替全班打铃。',
    ...girl,
    ...inPlay(3),
    ...feet([13.159, -276.597], [90.394, -266.206]),
  },
  {
    name: '果果',
    who: 'guoguo',
    describe: '操场上的每棵草她都叫得出名字。口袋里常年住着一只蜗牛，大名叫闪电。',
    ...girl,
    ...videos(2),
    ...feet([-0.197, -276.597], [79.618, -266.206]),
  },
  {
    name: '安安',
    who: 'anan',
    describe: '吃饭慢半拍，走路慢半拍，画画却快得看不见笔。黑板报要是没有她，就只剩一块黑板。',
    ...girl,
    ...videos(2),
    ...feet([-0.197, -276.597], [79.618, -266.206]),
  },
  {
    name: '小麦',
    who: 'xiaomai',
    describe: '接力赛永远跑最后一棒，下课铃也追不上她。安安静静坐满四十分钟，是她的极限运动。',
    ...girl,
    ...videos(2),
    ...feet([8.285, -276.597], [90.284, -266.206]),
  },
  {
    name: '小唐',
    who: 'boy',
    describe: '唐诗能背三百首，作业却一个字也想不起来。名气太大，得攒够奖章才请得动。',
    ...boy,
    ...medals(300),
    ...feet([-32.998, -266.276], [82.517, -264.178], 0.85),
  },
])

export const teachers = table<TeacherCfg>('Teacher', [
  {
    name: '林悦',
    who: 'lin',
    describe: '三班班主任，眼镜后面还有第三只眼睛，专看课桌底下。口头禅是“这题我讲过”。',
    ...girl,
    ...inPlay(0),
    lv: 1,
  },
  {
    name: '梅子',
    who: 'meizi',
    describe: '教美术的，画圆不用圆规，批评人不用大声。粉笔头到她手里，都能开出一朵花。',
    ...girl,
    ...videos(3),
  },
  {
    name: '云舒',
    who: 'yunshu',
    describe: '教音乐的，踩着铃声进门从不差半拍。全班合唱跑了调，她总能把调子追回来。',
    ...girl,
    ...medals(500),
  },
])
