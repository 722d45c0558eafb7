/** Maths homework. Saves refer to each piece by its position: replace pieces in place, never move them. */
import type { Sheet } from '../../../art/questions/homework/sheet.ts'
import { corrected, type Homework } from '../homework.ts'
import { fillings, holds, resultOf } from './reckoning.ts'

type Drawn = Sheet['drawn']
type SheetOptions = Omit<Sheet, 'drawn'>

const paper = 'sums'
const pencil = { ink: 'pencil' } as const

/** An equation with gaps: the pupil is right if what he filled in makes it true. */
function gap(task: string, squares: string, drawn: Drawn, options?: SheetOptions): Homework {
  const rows = squares.split('/')
  const isRight = rows.every(row => holds(row.replace(/[[\]]/g, '')))
  return {
    exercise: 'gap',
    sheet: { task, squares, drawn, paper, ...options },
    correction: isRight ? undefined : rows.map(row => fillings(row)[0]).join(' '),
  }
}

/** The pupil is right if the last number he wrote is the result of `sum`. */
function solved(exercise: Homework['exercise'], sum: string, sheet: Sheet & { lines: string }): Homework {
  const [, given, unit = ''] = /(\d+)([^\d=]*)$/.exec(sheet.lines.split('/')[0]!) ?? []
  const result = resultOf(sum)
  return {
    exercise,
    sheet: { paper, ...sheet },
    correction: Number(given) === result ? undefined : `${sum}=${result}${unit}`,
  }
}
const wordProblem = (task: string, lines: string, sum: string, drawn: Drawn, options?: SheetOptions) =>
  solved('wordProblem', sum, { task, lines, drawn, ...options })

const answer = (task: string, lines: string, drawn: Drawn, options?: SheetOptions) =>
  corrected('answer', { task, lines, drawn, paper, ...options })

/** Pictures that repeat after `period` of them; the pupil draws the last one. */
function pictureSeries(period: number, series: string, drawn?: Drawn, options?: SheetOptions): Homework {
  const pictures = series.replace(/[[\]]/g, '').split(' ')
  const right = pictures.at(-1 - period)!
  return {
    exercise: 'pictureSeries',
    sheet: { task: '找规律，接着画：', series, drawn, ...options },
    correction: pictures.at(-1) === right ? undefined : right,
  }
}

/** Numbers with equal steps between them; the pupil writes the last one. */
function numberSeries(series: string, options?: SheetOptions): Homework {
  const rows = series.split(' / ').map(row => row.replace(/[[\]]/g, '').split(' ').map(Number))
  const right = rows.map(([first = 0, second = 0, ...others]) => second + others.length * (second - first))
  return {
    exercise: 'series',
    sheet: { task: '找规律，接着写：', series, paper, ...options },
    correction: rows.every((row, i) => row.at(-1) === right[i]) ? undefined : right.join(' '),
  }
}

/** What the task calls the animals that are counted on the scales. */
const animals: Partial<Record<string, string>> = { ewe: '羊', cat: '猫', rabbit: '兔子', duck: '鸭子', hamster: '仓鼠' }

/** The first scales give a big animal's weight in small ones. `count`: the pupil's answer for the second, perhaps wrong. */
function balance(scales: string, count: number, lines: string, drawn?: Drawn, options?: SheetOptions): Homework {
  const [known = '', asked = ''] = scales.split(' / ')
  const [animal, others = ''] = known.split(' = ')
  const small = others.split(' ')
  const name = animals[small[0]!]
  if (!name) throw new Error(`"${scales}": how is ${small[0]} called? Its word belongs to the animals in maths.ts`)
  const weights = asked
    .slice(0, asked.indexOf(' ='))
    .split(' ')
    .map(one => (one === animal ? small.length : 1))
  const right = weights.reduce((sum, weight) => sum + weight, 0)
  return {
    exercise: 'balance',
    sheet: { task: `要放几只${name}？`, balance: scales, lines, drawn, paper, ...options },
    correction: count === right ? undefined : `${right}只`,
  }
}

export const mathsHomework: readonly Homework[] = [
  gap('填空：', '5+3=[8]+2/4+4=[8]', 'nerd-face'),
  gap('填上“>”或“<”：', '12[<]21/30[>]13', 'crocodile', pencil),
  gap('填空：', '[2]-5=7', 'rabbit'),
  gap('填空：', '0×9=[0]/0+9=[9]', undefined, pencil),
  gap('填空：', '42-8=[46]', 'rocket', { beside: 'fold' }),
  gap('填运算符号：', '8[-]8=0/8[÷]8=1', 'snowman'),
  gap('填空：', '7×8=[54]', 'octopus', pencil),
  gap('填空：', '[12]-5=7/5+[7]=12', undefined, { beside: 'eraser' }),
  gap('填空：', '5+0=[5]/5×0=[5]', undefined),
  gap('填空：', '9+[9]=18/9×[9]=81', undefined, pencil),
  gap('填空：', '1+2×3=[9]', 'smiling-face-with-sunglasses'),
  gap('填空：', '13-[6]=7/7+[6]=13', undefined, { beside: 'fold' }),

  {
    exercise: 'order',
    sheet: { task: '1到9，从大到小排：', lines: '123456789', shrinking: true, drawn: 'nesting-dolls', paper },
    correction: '987654321',
  },
  solved('result', '38+25', { task: '算出得数：', lines: '38+25=513', drawn: 'trophy' }),

  wordProblem('我前面有5人，后面有4人，/这一队一共几人？', '5+4=9(人)', '5+1+4', 'person-standing'),
  wordProblem('井深5米，蜗牛白天爬3米，/晚上滑下2米，几天爬出？', '5天', '5-3+1', 'snail', pencil),
  wordProblem('一根木头锯成3段，/要锯几次？', '3-1=2(次)', '3-1', 'carpentry-saw'),
  wordProblem('3只鸡和2头猪，/一共有几条腿？', '3+2=5(条)', '3×2+2×4', ['pig', 'rooster']),
  wordProblem('爸爸比我大26岁，/5年后，他比我大几岁？', '~31岁~ 26岁', '26', 'birthday-cake', pencil),
  wordProblem('一根冰棍3元，我付了10元，/找回几元？', '10+3=13(元)', '10-3', 'soft-ice-cream', { beside: 'fold' }),
  wordProblem('5棵树种成一排，相邻两棵/隔2米，从头到尾几米？', '5×2=10(米)', '5×2-2', 'deciduous-tree', pencil),
  wordProblem('煮1个鸡蛋要8分钟，/5个一起煮，要几分钟？', '8分钟/一起熟！', '8', 'egg'),
  wordProblem('3个小朋友平分12颗糖，/每人分到几颗？', '12÷3=4(颗)', '12÷3', 'candy', { beside: 'fold' }),
  wordProblem('从1楼到2楼走1分钟，/从1楼到4楼走几分钟？', '4分钟', '4-1', 'running-shoe'),
  wordProblem('5块饼干，弟弟吃了2块，/小狗又吃了1块，还剩几块？', '5-2-1=2(块)', '5-2-1', ['dog-face', 'cookie'], pencil),
  {
    exercise: 'wordProblem',
    sheet: { task: '船上有6头牛和30只羊，/船长几岁？', lines: '6+30=36(岁)', drawn: ['ship', 'cow'], paper },
    correction: '牛和羊的只数，算不出船长的年龄。',
  },
  wordProblem('10人捉迷藏，1人来找，/找到4人，还有几人躲着？', '10-1-4=5(人)', '10-1-4', 'eyes', pencil),

  answer('1小时有几分钟？', '(100分钟>60分钟)', 'alarm-clock'),
  answer('2月最多有几天？', '~30天~ 29天', 'snowflake', pencil),
  answer('1千克铁和1千克棉花，/哪个重？', '(铁重！>一样重。)', 'magnet'),
  answer('8的一半是几？', '(是0，/我切过！>是4。)', 'scissors', { beside: 'fold' }),
  answer('0是偶数吗？', '是偶数。', 'doughnut'),
  answer('99厘米和1米，哪个长？', '(99厘米，/99比1大！>1米长。)', 'straight-ruler', pencil),
  answer('最小的两位数是几？', '~11~ 10', 'ant', { beside: 'eraser' }),
  answer('3双袜子有几只？', '~6只~ (3只>6只)', 'socks'),
  answer('1元5角是多少角？', '~7角~ (6角>15角)', 'coin', pencil),
  answer('1斤苹果和500克苹果，/哪个重？', '一样重。', 'red-apple'),
  answer('正方形有几条对称轴？', '(2条>4条)', 'butterfly'),
  answer('一个三角形最多有/几个直角？', '1个', 'triangular-ruler', pencil),
  answer('从3点到5点，/过了几小时？', '(3+5=8小时>5-3=2小时)', 'zzz'),
  answer('一打鸡蛋有几个？', '12个', 'egg', { beside: 'fold' }),

  pictureSeries(3, 'red-apple red-apple banana red-apple red-apple [banana]', 'monkey'),
  pictureSeries(
    2,
    'grinning-face loudly-crying-face grinning-face loudly-crying-face grinning-face [grinning-face]',
    'red-heart',
  ),
  pictureSeries(3, 'egg hatching-chick rooster egg hatching-chick [poultry-leg]', 'fork-and-knife'),
  pictureSeries(4, 'up-arrow right-arrow down-arrow left-arrow up-arrow [right-arrow]', 'compass'),
  pictureSeries(3, 'sun cloud cloud sun cloud [sun]', 'umbrella'),
  pictureSeries(4, 'monkey banana rabbit carrot monkey banana rabbit [carrot]', 'rabbit-face'),
  pictureSeries(3, 'red-circle yellow-circle green-circle red-circle yellow-circle [green-circle]', 'automobile'),
  pictureSeries(3, 'balloon balloon wrapped-gift balloon balloon [balloon]', 'partying-face'),

  balance('pig = ewe ewe / pig pig = ?', 4, '~2只~ 4只', undefined, pencil),
  balance('cow = ewe ewe / cow ewe = ?', 2, '~3只~ 2只', 'cow'),

  numberSeries('2 5 8 11 [14] / 20 16 12 8 [4]', pencil),
]
