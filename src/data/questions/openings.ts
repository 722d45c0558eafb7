/** What the first lesson of a course asks in each kind: three questions in this order, named by their picture, level or title. */
import type { KindName } from '../ClassroomConstans.ts'

type Name = string | number
type ByCourse = Partial<Record<number, readonly [first: Name, second: Name, third: Name]>>

export const openings: Record<KindName, ByCourse> = {
  chooseWord: {
    1: ['爸爸的爸爸叫什么？', '妈妈的爸爸叫什么？', '“床前明月光”的下一句是？'],
    4: ['Book是什么意思？', 'Apple是什么意思？', 'Friend是什么意思？'],
  },
  chooseWord2: { 1: ['【花】的拼音是？', '【鸟】的拼音是？', '【口】的拼音是？'], 2: ['2-1=?', '10-2=?', '8-7=?'] },
  choosePicture: { 5: ['jgw1', 'jgw27', 'jgw50'], 3: ['nhwc40', 'nhwc5', 'nhwc27'] },
  choosePicture2: { 5: ['jgw43', 'jgw59', 'jgw22'], 3: ['nhwc43', 'nhwc27', 'nhwc9'] },
  judgeWord: {
    1: ['“床前明月光”出自哪首诗？', '“两个黄鹂鸣翠柳”的下一句是？', '“飞流直下三千尺”的下一句是？'],
    2: ['7-3=?', '1×4=?', '1+2=?'],
    6: ['雨后天上的七色桥是？', '有白天和黑夜，是因为', '植物长大离不开'],
    4: ['I $ a student.', 'This is $ apple.', '$ is your name?'],
  },
  judgePicture: { 5: ['jgw23', 'jgw9', 'jgw49'], 3: ['nhwc12', 'nhwc25', 'nhwc44'] },
  choosePop: { 1: [1410, 1411, 1412] },
  checkPop: { 5: [1526, 1527, 1528], 4: [1452, 1453, 1454], 6: [1474, 1480, 1482], 7: [-266, -270, -274], 3: [1511, 1512, 1513] },
  checkChoosePicture: { 8: ['cc35', 'cc38', 'cc52'] },
  checkJudgePicture: { 1: ['yw15', 'yw29', 'yw41'], 2: ['sx14', 'sx2', 'sx17'], 4: ['yy34', 'yy15', 'yy18'] },
}
