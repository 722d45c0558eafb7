/** Questions on how to read a Chinese character, without its tone. All have one reading only. */
import { choice, offsets } from './authored.ts'

const readings = `
  山shan 水shui 火huo 花hua 鸟niao 鱼yu 马ma 牛niu 羊yang 狗gou
  猫mao 虎hu 兔tu 龙long 天tian 雪xue 风feng 云yun 雨yu 草cao
  树shu 笔bi 门men 灯deng 手shou 口kou 书shu 耳er 星xing 月yue`

const pairs = readings
  .trim()
  .split(/\s+/)
  .map(pair => ({ character: pair[0]!, answer: `【${pair.slice(1)}】` }))
const answers = pairs.map(({ answer }) => answer)

export const pinyin = pairs.map(({ character, answer }, i) =>
  choice({
    courseId: 1,
    title: `【${character}】的拼音是？`,
    answer,
    otherAnswer: offsets(answers, i, [1, 2, 3]),
    endAnswer: `【${character}】的拼音是:${answer}`,
  }),
)
