/** First English words, from and into Chinese, and sentences with a gap. */
import { choice, offsets } from './authored.ts'

/** Each Chinese word, its English translation, and three misspellings of that. */
const words = `
  猫Cat,Kat,Cut,Caat 狗Dog,Dag,Dig,Doog 鸟Bird,Brid,Berd,Bard 鱼Fish,Fich,Fesh,Fist
  兔子Rabbit,Rabit,Robbit,Rabbid 熊猫Panda,Penda,Panba,Pander 大象Elephant,Elefant,Elephent,Eliphant 苹果Apple,Aple,Appel,Apply
  香蕉Banana,Bananna,Benana,Banane 橙子Orange,Orenge,Organe,Oringe 梨Pear,Bear,Peer,Paer 牛奶Milk,Melk,Milck,Mile
  鸡蛋Egg,Eeg,Agg,Eag 米饭Rice,Race,Rize,Rise 面包Bread,Bred,Braed,Beard 老师Teacher,Techer,Teecher,Teachar
  学生Student,Studant,Stutent,Steudent 书Book,Boock,Buk,Boot 铅笔Pencil,Pensil,Pencel,Pancil 尺子Ruler,Roler,Ruller,Rular
  书包Schoolbag,Schoolbug,Scholbag,Skoolbag 手Hand,Hend,Head,Hant 眼睛Eye,Eay,Yee,Aye 鼻子Nose,Noze,Nous,Note
  耳朵Ear,Eer,Aer,Air 爸爸Father,Fater,Fother,Farther 妈妈Mother,Mather,Muther,Mothar 朋友Friend,Freind,Frend,Frand`

const entries = words
  .trim()
  .split(/\s+/)
  .map(entry => {
    const [word = '', ...wrong] = entry.split(',')
    const index = word.search(/[A-Z]/)
    return { chinese: word.slice(0, index), english: word.slice(index), wrong }
  })
const meanings = entries.map(({ chinese }) => chinese)

export const intoEnglish = entries.map(({ chinese, english, wrong }) =>
  choice({ courseId: 4, title: `“${chinese}”的英文是？`, answer: english, otherAnswer: wrong }),
)
export const intoChinese = entries.map(({ chinese, english }, i) =>
  choice({ courseId: 4, title: `${english}是什么意思？`, answer: chinese, otherAnswer: offsets(meanings, i, [5, 11, 17]) }),
)

const gaps = [
  ['I $ a student.', 'am', 'is', 'are', 'be'],
  ['She $ my mother.', 'is', 'am', 'are', 'be'],
  ['They $ my friends.', 'are', 'is', 'am', 'be'],
  ['He $ an apple.', 'has', 'have', 'haves', 'having'],
  ['I $ two hands.', 'have', 'has', 'having', 'am'],
  ['This is $ apple.', 'an', 'a', 'two', 'many'],
  ['$ is your name?', 'What', 'Who', 'Where', 'When'],
  ["$ are you? I'm fine.", 'How', 'What', 'Where', 'When'],
  ['$ old are you?', 'How', 'What', 'Who', 'Where'],
  ['Where $ my book?', 'is', 'am', 'are', 'be'],
  ['I can $ a song.', 'sing', 'sings', 'sang', 'singing'],
  ['She $ to school.', 'goes', 'go', 'going', 'gone'],
  ['Look! It $ raining.', 'is', 'am', 'are', 'be'],
  ['We see with our $.', 'eyes', 'ears', 'feet', 'shoes'],
  ['We hear with our $.', 'ears', 'eyes', 'feet', 'hats'],
  ['The sun is $.', 'hot', 'cold', 'wet', 'square'],
  ['An elephant is $.', 'big', 'small', 'tiny', 'green'],
  ["Thank you! You're $.", 'welcome', 'sorry', 'hello', 'please'],
  ['Two and two is $.', 'four', 'five', 'three', 'six'],
  ['Snow is $.', 'white', 'black', 'green', 'hot'],
  ['Fish can $.', 'swim', 'read', 'cook', 'sing'],
  ['Birds have two $.', 'wings', 'noses', 'tails', 'heads'],
  ['I get up at 7 in the $.', 'morning', 'moon', 'month', 'money'],
  ['Sunday, Monday, $.', 'Tuesday', 'Friday', 'Sunday', 'Birthday'],
  ['I have two $.', 'books', 'book', 'bookes', 'a book'],
  ['晚安：Good $!', 'night', 'morning', 'bye', 'apple'],
  ['Do you like it? Yes, $.', 'I do', 'I am', 'I is', 'I has'],
] as const

export const englishGaps = gaps.map(([title, answer, ...otherAnswer]) => choice({ courseId: 4, title, answer, otherAnswer }))
