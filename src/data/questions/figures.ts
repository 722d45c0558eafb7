/** Who is it? The class, its teachers, and well-known figures from old tales. */
import type { Authored } from './authored.ts'

/** The right name first, then two that fit the picture in no way: not 周瑜 for 诸葛亮, since both carry a feather fan. */
const names = `
  阿舞 果果 小红/甜甜 安安 小麦/小红 阿舞 小麦/茉莉 圆圆 小红/圆圆 茉莉 阿舞/果果 阿舞 茉莉
  安安 小红 阿舞/小麦 茉莉 阿舞/小唐 小红 小麦/林悦 梅子 云舒/梅子 云舒 林悦/云舒 林悦 梅子
  诸葛亮 曹操 张飞/关羽 张飞 赵云/包青天 诸葛亮 姜太公/花木兰 嫦娥 白娘子
  司马光 孔融 曹冲/武松 鲁智深 宋江/阿凡提 济公 鲁班/姜太公 诸葛亮 愚公
  哪吒 孙悟空 土地公/嫦娥 女娲 花木兰/后羿 盘古 大禹/牛郎织女 许仙和白娘子 嫦娥和玉兔
  白娘子 嫦娥 织女/东郭先生 南郭先生 叶公
  阿拉丁 辛巴达 鲁滨逊/爱丽丝 白雪公主 小红帽/鲁滨逊 格列佛 堂吉诃德
  福尔摩斯 格列佛 堂吉诃德/堂吉诃德 福尔摩斯 罗宾汉
  灰姑娘 白雪公主 睡美人/长发公主 灰姑娘 拇指姑娘/美人鱼 田螺姑娘 灰姑娘/白雪公主 灰姑娘 拇指姑娘
  七个小矮人 三只小猪 七只小羊/三只小猪 七只小羊 三只小熊/小红帽 白雪公主 灰姑娘/匹诺曹 稻草人 青蛙王子
  丑小鸭 大灰狼 小白兔/拇指姑娘 美人鱼 白雪公主/青蛙王子 快乐王子 丑小鸭
  穿靴子的猫 青蛙王子 大灰狼/豌豆上的公主 白雪公主 美人鱼
  唐僧 沙和尚 猪八戒/猪八戒 孙悟空 沙和尚/沙和尚 唐僧 孙悟空/牛魔王 红孩儿 猪八戒
  铁扇公主 嫦娥 白骨精/东海龙王 牛魔王 玉皇大帝/玉皇大帝 东海龙王 二郎神/孙悟空 猪八戒 牛魔王`

export const figures = names
  .trim()
  .split(/\/|\n\s*/)
  .map((line, i): Omit<Authored, 'picture'> & { answer: string; picture: string } => {
    const [answer = '', ...otherAnswer] = line.split(' ')
    return { courseId: 8, title: '请问这是谁？', answer, otherAnswer, picture: `cc${String(i + 1).padStart(2, '0')}` }
  })
