/** What the boot screen shows: the school, the class, the logo and the bar. */
import { grounds, INK, PAPER } from '../art/palette.ts'
import { group, person, pic, text, wideDrawing } from '../art/scene.ts'
import { progressBar } from '../art/ui/index.ts'
import type { Node, Shape } from '../engine/index.ts'
import { keepToEdges } from '../engine/ui/edges.ts'
import { setting } from '../framework/buildSettings.ts'
import { logo } from './logo.ts'

const ray = (degrees: number): Shape => {
  const [a, b] = [degrees - 6, degrees + 6].map(angle => (angle * Math.PI) / 180) as [number, number]
  const far = 1300
  return {
    outline: [
      [0, 100],
      [far * Math.cos(a), 100 + far * Math.sin(a)],
      [far * Math.cos(b), 100 + far * Math.sin(b)],
    ],
    fill: '#a6dff8',
  }
}
const cloud = (x: number, y: number): Shape[] => [
  { box: [x - 50, y - 18, 100, 28], round: 14, fill: PAPER, alpha: 0.9 },
  { circle: [x - 12, y + 14, 26], fill: PAPER, alpha: 0.9 },
  { circle: [x + 18, y + 8, 20], fill: PAPER, alpha: 0.9 },
]

const sky: Shape[] = [
  { box: [-375, -1000, 750, 2000], fill: grounds.play },
  ...Array.from({ length: 15 }, (_, i) => ray(i * 24)),
  ...cloud(-305, 590),
  ...cloud(-305, 110),
  ...cloud(320, 115),
]

const school: Shape[] = [
  { circle: [-350, -60, 110], fill: '#86cf74' },
  { circle: [350, -50, 120], fill: '#86cf74' },
  { box: [-265, -170, 530, 240], fill: '#ffe7b9' },
  {
    outline: [
      [-280, 52],
      [-235, 118],
      [235, 118],
      [280, 52],
    ],
    fill: '#ef8a6c',
  },
  { box: [-280, 48, 560, 10], fill: '#d97056' },
  { box: [-85, -170, 170, 330], fill: '#fff0cf' },
  { box: [-110, 152, 220, 18], fill: '#d97056' },
  { circle: [0, 134, 27], fill: '#e5c79b' },
  { circle: [0, 134, 21], fill: PAPER },
  {
    line: [
      [0, 147],
      [0, 134],
      [9, 129],
    ],
    stroke: INK,
    width: 4,
  },
  ...[-210, 150].flatMap((x): Shape[] => [
    { box: [x, -70, 60, 90], fill: PAPER },
    { box: [x + 5, -65, 50, 80], fill: '#bfe6fa' },
  ]),
]

const lawn: Shape[] = [
  { box: [-375, -1000, 750, 800], fill: '#b5e39a' },
  {
    outline: [
      [-150, -170],
      [150, -170],
      [320, -420],
      [-320, -420],
    ],
    fill: '#fbeac4',
  },
  { oval: [0, -520, 620, 170], fill: '#9cd77f' },
  { box: [-375, -1000, 750, 500], fill: '#9cd77f' },
]

/** The wording is required by law, the line breaks are free. */
const advice: [words: string, x: number, y: number][] = [
  ['健康游戏忠告', 0, 31],
  ['注意自我保护,谨防受骗上当', -172, 3],
  ['抵制不良游戏,拒绝盗版游戏', 172, 3],
  ['适度游戏益脑,沉迷游戏伤身', -172, -24],
  ['合理安排时间,享受健康生活', 172, -24],
]
const note = { colour: '#3d5c2d', outline: '#9cd77f', outlineWidth: 2 }
/** The advice is placed above this notice, however many lines it has. */
const notice = text(setting('REGISTRATION_NOTICE'), 0, -38, 18, {
  ...note,
  anchor: [0.5, 1],
  wrap: 710,
  lineHeight: 20,
  align: 'center',
})
const aboveNotice = (node: Node) => keepToEdges(node, { bottom: Math.max(80, 46 + node.part('#notice').height) })

const children = 252

export const bootScene = {
  ground: wideDrawing([...sky, ...lawn, ...school], 0, 0, [750, 2000], { blocks: true }),
  '#class': group(0, 0, {
    children: {
      '#qiang': person('qiang', { pose: 'cheer' }, -222, -78, 262),
      '#moli': person('moli', { pose: 'cheer' }, 234, -86, 262),
      '#lin': person('lin', { pose: 'cheer' }, 4, -122, 330),
      '#doudou': person('doudou', { pose: 'pray', face: 'smile' }, -285, -227, children),
      '#xiaoming': person('xiaoming', { pose: 'jump' }, -112, -216, children),
      '#xiaohong': person('xiaohong', { pose: 'wave' }, 108, -236, children),
      '#lele': person('lele', { pose: 'hold', face: 'laugh', hold: 'soccer-ball' }, 284, -227, children),
    },
  }),
  spriteLogo: pic(logo, 5, 374, 660),
  nodeBar: progressBar(0, -438, { width: 560, height: 46 }),
  labelText: text('努力加载中...', 0, -491, 32, { outlineWidth: 0 }),
  nodeTips: text('温馨提示： 如游戏加载不成功，请升级您的APP！', 0, -390, 26, { outlineWidth: 0, hidden: true }),
  '#advice': group(0, -574, {
    setUp: aboveNotice,
    children: {
      ...Object.fromEntries(advice.map(([words, x, y], i) => [`#line${i}`, text(words, x, y, i ? 22 : 24, note)])),
      '#notice': notice,
    },
  }),
}
