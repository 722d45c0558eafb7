/** English homework. Saves refer to each piece by its position: replace pieces in place, never move them. */
import type { Sheet } from '../../../art/questions/homework/sheet.ts'
import { corrected, type Homework } from '../homework.ts'

type Drawn = Sheet['drawn']

const intoEnglish = (task: string, lines: string, drawn: Drawn, options?: Sheet): Homework =>
  corrected('translation', { task, lines, drawn, paper: 'english', ...options })
const intoChinese = (task: string, lines: string, drawn: Drawn, options?: Sheet): Homework =>
  corrected('translation', { task, lines, drawn, ...options })
const pencil = { ink: 'pencil' } as const

export const englishHomework: readonly Homework[] = [
  intoEnglish('我喜欢喝汤。', 'I like (soap>soup).', 'soap'),
  intoEnglish('他喜欢苹果。', 'He (like>likes)/apples.', 'red-apple', pencil),
  intoEnglish('好久不见！', 'Long time/no see!', 'waving-hand'),
  intoEnglish('我有两只猫。', 'I have two/(cat>cats).', 'cat'),
  intoEnglish('鸡在厨房里。', '(The kitchen is/in the chicken.>The chicken is in the kitchen.)', 'chicken', pencil),
  intoEnglish('这是一个苹果。', 'This is (a>an)/apple.', 'red-apple', { beside: 'eraser' }),
  intoChinese('Milky Way', '(牛奶路>银河)', 'glass-of-milk'),
  intoEnglish('我有三只羊。', 'I have/three sheep.', 'ewe', pencil),
  intoEnglish('人山人海！', '(People mountain/people sea!>It is so crowded!)', 'mountain'),
  intoChinese('Butterfly', '(黄油苍蝇>蝴蝶)', ['fly', 'butter'], pencil),
  intoEnglish('早上好！', 'Good (moning>morning)!', 'sun-with-face'),
  intoEnglish('请开灯。', 'Please (open>turn on)/the light.', 'light-bulb'),
  intoEnglish('晚安！', 'Good night!', 'crescent-moon', pencil),
  intoEnglish('我喜欢零食。', 'I like/(snakes>snacks).', 'snake', { beside: 'fold' }),
  intoEnglish('这是我的猫。', 'This is my cat.', 'cat', pencil),
  intoEnglish('她是我妈妈。', '(He>She) is my/mum.', 'red-heart'),
  intoChinese('Hot dog', '热狗', 'hot-dog'),
  intoEnglish('好好学习，天天向上。', '(Good good study,/day day up!>Study hard and get better every day!)', 'star'),
  intoEnglish('我们是朋友。', 'We are/(freinds>friends).', 'people-hugging', pencil),
  intoEnglish('爱屋及乌', 'Love me,/love my dog.', 'dog'),
  intoEnglish('我非常喜欢狗。', 'I (very like dogs>like dogs very much).', 'dog'),
  intoChinese('It is raining cats and dogs.', '(天上下猫和狗。>下大雨了。)', ['cat', 'dog'], pencil),
  intoEnglish('红茶', '(Red>Black) tea', 'teacup-without-handle'),
  intoEnglish('我看见一只羊。', 'I see a (ship>sheep).', 'ship'),
  intoEnglish('新年快乐！', 'Happy/New Year!', 'firecracker'),
  intoEnglish('昨天很热。', 'Yesterday (is>was)/hot.', 'hot-face', pencil),
  intoEnglish('我没有钱。', 'I (no have>have no)/money.', 'money-with-wings'),
  intoChinese('Pineapple', '(松树苹果>菠萝)', ['evergreen-tree', 'red-apple']),
  intoEnglish('小菜一碟！', 'A piece/of cake!', 'shortcake', pencil),
  intoEnglish('小心地滑！', '(Slide carefully!>Be careful, wet floor!)', 'ice-skate'),
  intoEnglish('一个小时', 'An hour', 'hourglass-done', { beside: 'fold' }),
  intoEnglish('晚上好！', 'Good (night>evening)!', 'night-with-stars'),
  intoEnglish('两只老鼠', 'Two (mouses>mice)', ['mouse', 'mouse'], pencil),
  intoChinese('How old are you?', '(怎么老是你？>你几岁了？)', 'confused-face'),
  intoEnglish('我渴了。', 'I am (thirty>thirsty).', 'birthday-cake'),
  intoEnglish('我不会游泳。', 'I can’t swim.', 'ring-buoy', pencil),
  intoEnglish('马马虎虎', '(Horse horse/tiger tiger>Just so-so)', ['horse', 'tiger']),
  intoChinese('Seahorse', '海马', ['horse', 'water-wave'], pencil),
  intoEnglish('我十岁了。', 'I (ten>am ten)/years old.', 'birthday-cake'),
  intoEnglish('谢谢你！', '(Thanks>Thank) you!', 'bouquet'),
  intoChinese('Restroom', '(休息室>洗手间)', 'couch-and-lamp'),
  intoEnglish('我在看书。', 'I am (looking>reading)/a book.', 'open-book', pencil),
  intoEnglish('下雨了。', 'It is raining.', 'umbrella-with-rain-drops', { beside: 'eraser' }),
  intoEnglish('我爱吃梨。', 'I like (bears>pears).', 'bear'),
  intoChinese('You are welcome!', '(你是欢迎！>不用谢！)', 'hugging-face', pencil),
  intoEnglish('眼见为实。', 'Seeing is/believing.', 'eyes'),
  intoEnglish('星期三', '(Wensday>Wednesday)', 'calendar'),
  intoChinese('Sweet potato', '(甜土豆>红薯)', ['potato', 'candy'], { beside: 'fold' }),
  intoEnglish('她有一条鱼。', 'She has a fish.', 'fish'),
  intoEnglish('我饿了。', 'I am (angry>hungry).', 'angry-face', pencil),
]
