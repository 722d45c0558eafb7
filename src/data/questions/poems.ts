/** Poems that every pupil learns: the next line, the poem's name, the poet; and what one calls one's grandparents. */
import { choice, offsets } from './authored.ts'

/** Couplets with five characters to a line, and the punctuation mark that ends them. */
const short = `
  床前明月光，疑是地上霜。 举头望明月，低头思故乡。 春眠不觉晓，处处闻啼鸟。 夜来风雨声，花落知多少。
  白日依山尽，黄河入海流。 欲穷千里目，更上一层楼。 千山鸟飞绝，万径人踪灭。 孤舟蓑笠翁，独钓寒江雪。
  红豆生南国，春来发几枝？ 愿君多采撷，此物最相思。 松下问童子，言师采药去。 只在此山中，云深不知处。
  锄禾日当午，汗滴禾下土。 谁知盘中餐，粒粒皆辛苦？ 春种一粒粟，秋收万颗子。 谁言寸草心，报得三春晖！
  离离原上草，一岁一枯荣。 野火烧不尽，春风吹又生。 解落三秋叶，能开二月花。 过江千尺浪，入竹万竿斜。
  墙角数枝梅，凌寒独自开。 遥知不是雪，为有暗香来。 空山不见人，但闻人语响。 江上往来人，但爱鲈鱼美。
  危楼高百尺，手可摘星辰。 不敢高声语，恐惊天上人。`

const long = `
  日照香炉生紫烟，遥看瀑布挂前川。 飞流直下三千尺，疑是银河落九天。 两个黄鹂鸣翠柳，一行白鹭上青天。
  窗含西岭千秋雪，门泊东吴万里船。 朝辞白帝彩云间，千里江陵一日还。 两岸猿声啼不住，轻舟已过万重山。
  故人西辞黄鹤楼，烟花三月下扬州。 孤帆远影碧空尽，唯见长江天际流。 李白乘舟将欲行，忽闻岸上踏歌声。
  桃花潭水深千尺，不及汪伦送我情。 远上寒山石径斜，白云生处有人家。 停车坐爱枫林晚，霜叶红于二月花。
  清明时节雨纷纷，路上行人欲断魂。 碧玉妆成一树高，万条垂下绿丝绦。 竹外桃花三两枝，春江水暖鸭先知。
  蒌蒿满地芦芽短，正是河豚欲上时。 小荷才露尖尖角，早有蜻蜓立上头。 接天莲叶无穷碧，映日荷花别样红。
  毕竟西湖六月中，风光不与四时同。 独在异乡为异客，每逢佳节倍思亲。 遥知兄弟登高处，遍插茱萸少一人。
  横看成岭侧成峰，远近高低各不同。 不识庐山真面目，只缘身在此山中。 爆竹声中一岁除，春风送暖入屠苏。`

/** The wrong answers are lines of other poems in the same metre. */
function nextLines(poems: string) {
  const couplets = poems.trim().split(/\s+/)
  const answers = couplets.map(couplet => couplet.split('，')[1]!.slice(0, -1))
  return couplets.map((couplet, i) =>
    choice({
      courseId: 1,
      title: `“${couplet.split('，')[0]}”的下一句是？`,
      answer: answers[i]!,
      otherAnswer: offsets(answers, i, [3, 7, 12]),
      endAnswer: couplet,
    }),
  )
}

const family = [
  ['爸爸的爸爸', '爷爷', '外公', '叔叔', '舅舅'],
  ['爸爸的妈妈', '奶奶', '外婆', '姑姑', '阿姨'],
  ['妈妈的爸爸', '外公', '伯伯', '叔叔', '舅舅'],
  ['妈妈的妈妈', '外婆', '伯母', '姑姑', '阿姨'],
] as const

export const poemLines = nextLines(short)
export const familyNames = family.map(([who, answer, ...otherAnswer]) =>
  choice({ courseId: 1, title: `${who}叫什么？`, answer, otherAnswer, endAnswer: `${who}叫：${answer}` }),
)

const poems = [
  ['床前明月光', '静夜思', '春晓', '江雪', '梅花'],
  ['白日依山尽', '登鹳雀楼', '静夜思', '风', '鹿柴'],
  ['春眠不觉晓', '春晓', '江雪', '相思', '登鹳雀楼'],
  ['千山鸟飞绝', '江雪', '梅花', '春晓', '相思'],
  ['松下问童子', '寻隐者不遇', '鹿柴', '静夜思', '夜宿山寺'],
  ['空山不见人', '鹿柴', '寻隐者不遇', '江雪', '春晓'],
] as const

const poets = [
  ['春眠不觉晓', '孟浩然', '李白', '杜甫', '王安石'],
  ['白日依山尽', '王之涣', '白居易', '李绅', '贾岛'],
  ['松下问童子', '贾岛', '李白', '孟浩然', '柳宗元'],
  ['千山鸟飞绝', '柳宗元', '王维', '杜甫', '苏轼'],
  ['墙角数枝梅', '王安石', '李白', '孟浩然', '杜牧'],
] as const

const named = (name: string) => `《${name}》`

export const poemNames = poems.map(([line, name, ...others]) =>
  choice({
    courseId: 1,
    title: `“${line}”出自哪首诗？`,
    answer: named(name),
    otherAnswer: others.map(named),
    endAnswer: `答案是${named(name)}`,
  }),
)
export const poetNames = poets.map(([line, answer, ...otherAnswer]) =>
  choice({ courseId: 1, title: `“${line}”是谁写的？`, answer, otherAnswer, endAnswer: `答案是${answer}` }),
)
export const longPoemLines = nextLines(long)
