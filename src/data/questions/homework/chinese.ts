/** Chinese homework. Saves refer to each piece by its position: replace pieces in place, never move them. */
import type { Icon } from '../../../art/names.generated.ts'
import type { Sheet } from '../../../art/questions/homework/sheet.ts'
import { corrected, type Homework } from '../homework.ts'

type SheetOptions = Omit<Sheet, 'lines' | 'squares'>
type Exercise = Homework['exercise']

/** An exercise written in squares: the pupil wrote what stands in square brackets, the rest is printed. */
const squares = (exercise: Exercise, words: string, options: SheetOptions): Homework =>
  corrected(exercise, { ...options, squares: words })
const lines = (exercise: Exercise, words: string, options: SheetOptions): Homework =>
  corrected(exercise, { ...options, lines: words })

const character = (cards: string, words: string, options?: SheetOptions) =>
  squares('character', words, { task: '选字填空：', cards, ...options })
const idiomPicture = (scene: string, words: string, drawn?: Icon) => squares('idiomPicture', `[${words}]`, { scene, drawn })
const dictation = (words: string, options?: SheetOptions) => squares('dictation', words, { task: '听写', ...options })
const ordered = (cards: string, words: string, drawn: Sheet['drawn']) => lines('wordOrder', words, { cards, drawn })

/** `correction`: a sentence that uses the word rightly, where the pupil does not. */
const sentence = (word: string, words: string, drawn: Icon, correction?: string, options?: SheetOptions): Homework => ({
  exercise: 'sentence',
  sheet: { task: `用“${word}”造句：`, lines: words, drawn, ...options },
  correction,
})
const pencil = { ink: 'pencil' } as const

export const chineseHomework: readonly Homework[] = [
  character('晴 睛 请 情', '[晴]天 眼[睛]/[请]坐 心[情]'),
  character('跑 炮 抱 饱', '[跑]步 鞭[炮]/拥[抱] 吃[(炮>饱)]', pencil),
  character('喝 渴', '口[(喝>渴)] [(渴>喝)]水', { drawn: 'cup-with-straw' }),
  character('园 圆 蓝 篮', '公[园] [圆]桌/[蓝]天 [篮]球', pencil),
  character('在 再', '[(在>再)]见 [在]家', { drawn: 'waving-hand' }),

  idiomPicture('画龙点睛', '画龙点(晴>睛)', 'sun'),
  idiomPicture('对牛弹琴', '对牛(谈情>弹琴)', 'red-heart'),
  idiomPicture('狐假虎威', '狐假虎威'),
  idiomPicture('井底之蛙', '井底之(娃>蛙)', 'baby-bottle'),
  idiomPicture('亡羊补牢', '亡羊补(钙>牢)', 'glass-of-milk'),
  idiomPicture('鹤立鸡群', '鹤立鸡群', 'rooster'),
  idiomPicture('闻鸡起舞', '闻鸡起(床>舞)', 'bed'),
  idiomPicture('愚公移山', '(鱼>愚)公移山', 'fish'),
  idiomPicture('如鱼得水', '如鱼得水', 'droplet'),
  idiomPicture('守株待兔', '守(猪>株)待兔', 'pig-face'),

  sentence('天下', '今_天下_雨，/我没带伞。', 'umbrella-with-rain-drops', '天下的妈妈都爱孩子。'),
  sentence('早上', '昨晚我/很_早上_床。', 'bed', '早上我吃了面包。'),
  sentence('又…又…', '雪人_又_白_又_胖，/真好看！', 'snowman', undefined, pencil),
  sentence('面包', '妈妈在里_面包_/饺子，我等着吃。', 'dumpling', '我早饭吃面包。'),
  sentence('先…再…', '_先_生，_再_见！', 'waving-hand', '我先写作业，再玩。', pencil),
  sentence('可爱', '他_可爱_吃糖了，/牙都黑了。', 'lollipop', '小熊猫真可爱。'),
  sentence('一条', '我有_一条_小狗，/它爱啃拖鞋。', 'dog', undefined, { beside: 'fold' }),
  sentence('口水', '我太渴了，/喝了一大_口水_。', 'cup-with-straw', '弟弟馋得流口水。', pencil),
  sentence('况且', '火车来了：/_况且况且况且_！', 'locomotive', '我不想去，况且天黑了。'),
  sentence('白天', '我家小_白天_天/睡懒觉。', 'dog-face', '猫头鹰白天睡觉。'),
  sentence('像', '弯弯的月亮/_像_一根香蕉。', 'crescent-moon'),
  sentence('生气', '花_生气_味真香，/我吃了一把。', 'peanuts', '妈妈生气了。', pencil),
  sentence('十分', '我_十分_钟/就吃完了饭。', 'cooked-rice', '我十分高兴。'),
  sentence('天真', '今_天真_热，/我吃了两根冰棍。', 'ice-cream', '妹妹天真地笑了。'),
  sentence('因为…所以…', '_因为_我迟到了，/_所以_我起晚了。', 'alarm-clock', '因为我起晚了，所以我迟到了。'),
  sentence('如果', '牛奶不_如果_汁/好喝。', 'beverage-box', '如果下雨，我就不去。', pencil),
  sentence('一…就…', '我_一_看书/_就_想睡觉。', 'open-book'),
  sentence('亲眼', '我_亲眼_听见/小鸟在唱歌。', 'bird', '我亲眼看见小鸟在唱歌。'),
  sentence('陆陆续续', '下班了，爸爸/_陆陆续续_回家了。', 'house', '客人陆陆续续来了。', pencil),
  sentence('上课', '晚_上课_本不见了，/在狗窝里。', 'dog-face', '上课要认真听。'),
  sentence('一匹', '奶奶买了_一匹_鱼。', 'fish', '草地上有一匹马。'),
  sentence('把', '小猫_把_鱼吃了，/盘子真干净。', 'cat', undefined, pencil),
  sentence('牛奶', '蜗_牛奶_奶/慢慢走来。', 'snail', '我每天喝牛奶。'),
  sentence('虽然…但是…', '_虽然_下雨了，/_但是_地湿了。', 'cloud-with-rain', '虽然下雨了，但是我不冷。'),
  sentence('悄悄', '妈妈_悄悄_地/大喊一声。', 'megaphone', '妈妈悄悄地走进来。', pencil),
  sentence('大方', '哥哥真_大方_，/分我半个西瓜。', 'watermelon'),
  sentence('天才', '我三_天才_/洗一次澡。', 'bathtub', '他是画画的天才。', { beside: 'fold' }),
  sentence('被', '弟弟_被_蛋糕吃了。', 'birthday-cake', '蛋糕被弟弟吃了。'),
  sentence('温暖', '妈妈的手真_温暖_，/像个小太阳。', 'sun-with-face', undefined, pencil),
  sentence('七上八下', '电梯里_七上八下_，/真挤！', 'elevator', '快考试了，我心里七上八下。'),
  sentence('一边…一边…', '弟弟_一边_睡觉，/_一边_写作业。', 'sleeping-face', '弟弟一边洗澡，一边唱歌。', pencil),
  sentence('欣欣向荣', '_欣欣向荣_荣/借了一块橡皮。', 'pencil', '春天的树林欣欣向荣。'),

  dictation('[老师] [辛苦]/[作业] [再见]', { ink: 'pencil', beside: 'eraser' }),
  dictation('[(大>太)阳] [月亮]/[星星] [白云]'),
  dictation('[苹果] [香蕉]/[桃子] [西(爪>瓜)]', pencil),
  dictation('[休息] [体育]/[本子] [木头]'),
  dictation('[(幸>辛)苦] [高兴]/[朋友] [同学]', { ink: 'pencil', beside: 'eraser' }),
  dictation('[小鸟] [青蛙]/[(密>蜜)蜂] [蚂蚁]'),
  dictation('[太阳] [尾巴]/[大海] [天空]', pencil),
  dictation('[铅笔] [橡皮]/[(木>本)子] [书包]'),
  dictation('[(兰>蓝)天] [白云]/[大海] [沙滩]', { beside: 'eraser' }),
  dictation('[跳舞] [午饭]/[牛奶] [面包]'),
  dictation('[上课] [下课]/[(做>作)业] [回家]', pencil),

  ordered('爱吃 小猫 鱼', '(鱼爱吃小猫。>小猫爱吃鱼。)', ['fish', 'cat']),
  ordered('喜欢 红 妹妹 气球', '(妹妹喜欢气球。>妹妹喜欢红气球。)', 'balloon'),
  ordered('飞 天上 飞机 在', '飞机在天上飞。', 'airplane'),
  ordered('遛 爷爷 小狗', '(小狗遛爷爷。>爷爷遛小狗。)', ['dog', 'old-man-light']),
  ordered('在 字 弟弟 写', '(弟弟写在字。>弟弟在写字。)', 'pencil'),

  lines('knowledge', '~6条~ 8条/数过了！', { task: '蜘蛛有几条腿？', drawn: 'spider', ink: 'pencil', beside: 'fold' }),
  lines('knowledge', '~东~ (西>东)边', { task: '太阳从哪边升起？', drawn: 'sunrise' }),
  lines('knowledge', '(是！>不是。)', { task: '鲸鱼是鱼吗？', drawn: 'spouting-whale' }),
  lines('knowledge', '四个：/春夏秋冬。', { task: '一年有几个季节？', drawn: 'maple-leaf', ink: 'pencil' }),

  squares('idiom', '守口如[(鼻>瓶)]', { task: '填成语：', drawn: 'nose-light' }),
  squares('idiom', '画蛇添[足]/自言自[语]', { task: '填成语：', drawn: 'snake', ink: 'pencil' }),
  squares('idiom', '一心一[意]/三心[(三>二)]意', { task: '填成语：', drawn: 'red-heart' }),

  squares('poem', '春眠不觉晓，/[(上学要迟到！>处处闻啼鸟。)]', { task: '写出下一句：', paper: 'poem', drawn: 'alarm-clock' }),
  squares('poem', '举头望明月，/[低头思故乡。]', { task: '写出下一句：', paper: 'poem', drawn: 'full-moon', ink: 'pencil' }),
  squares('poem', '床前明月光，/[(李白睡得香。>疑是地上霜。)]', { task: '写出下一句：', paper: 'poem', drawn: 'zzz' }),

  lines('story', '小猴在吃香蕉。', { scene: '小猴', ink: 'pencil' }),
  lines('story', '河里有(四>三)只鸭。', { scene: '小鸭' }),

  squares('synonym', '高兴 [(生气>快乐)]', { task: '写出近义词：', drawn: 'angry-face' }),
]
