/** Covers of the first chapters: the school day. Each tells the joke of its title. */
import { cover, thing, who } from './compose.ts'

export const early = {
  // The dog knows where the homework went.
  1: cover(
    'classroom',
    who('lin', 'hips angry', 56, { size: 184 }),
    who('xiaoming', 'hide worried', 154, { size: 164 }),
    thing('dog', 264, 112, 96),
    thing('homework-torn', 218, 112, 50, { turn: -12 }),
  ),
  // Three read, one giggles over the comic in his book.
  2: cover(
    'classroom',
    who('doudou', 'read neutral', 50, { size: 150 }),
    who('moli', 'read grumpy', 264, { size: 150 }),
    who('qiang', 'read laugh', 157, { hold: 'comic', size: 166 }),
  ),
  3: cover(
    'classroom',
    who('xiaohong', 'sing', 46, { size: 152 }),
    who('lele', 'sing shout', 270, { size: 152, flip: true }),
    who('lin', 'cold shout', 157, { size: 184, wear: 'headphones' }),
    thing('sound-waves', 92, 34, 32, { turn: -10 }),
    thing('sound-waves', 222, 34, 32, { turn: 190 }),
  ),
  // The teacher's face in the back door's window.
  4: cover(
    'plain-yellow',
    thing('classroom-door', 246, 102, 190),
    thing('head/lin/evil', 244, 64, 58),
    who('tiedan', 'phone laugh', 62, { size: 156 }),
    who('xiaomai', 'sleep', 150, { size: 132 }),
  ),
  5: cover(
    'corridor',
    who('qiang', 'run shock', 84, { size: 158, flip: true }),
    who('lin', 'push shout', 222, { size: 184, flip: true }),
    thing('skateboard', 70, 148, 60),
  ),
  // The teacher looks for the phone everywhere but in the lunch box.
  6: cover(
    'dormitory',
    who('lin', 'think', 72, { size: 184 }),
    who('pangpang', 'hold blush', 216, { size: 168, hold: 'lunch-box' }),
    thing('phone-call', 240, 124, 30, { turn: 16 }),
    thing('magnifier', 112, 92, 68),
  ),
  7: cover(
    'classroom',
    who('tiedan', 'write worried', 157),
    thing('sticky-note', 62, 58, 46, { turn: -16 }),
    thing('paper-sheet', 92, 112, 40, { turn: 12 }),
    thing('sticky-note', 252, 38, 40, { turn: 14 }),
    thing('paper-sheet', 230, 100, 44, { turn: -18 }),
    thing('exercise-book-open', 34, 128, 54, { turn: 8 }),
    thing('head/lin/evil', 286, 112, 56),
  ),
  // Out of the copier comes homework, and another pupil.
  8: cover(
    'office',
    who('doudou', 'hold smile', 44, { size: 150, hold: 'exercise-book' }),
    who('doudou', 'hold smile', 116, { size: 150, hold: 'exercise-book' }),
    who('doudou', 'hold smile', 188, { size: 150, hold: 'exercise-book' }),
    thing('copier', 262, 112, 104),
    thing('exercise-book', 262, 50, 34, { turn: 20 }),
  ),
  9: cover(
    'dining-room',
    who('pangpang', 'think stars', 76),
    thing('layer-cake', 210, 90, 142),
    thing('fork-and-knife', 148, 128, 44, { turn: 60 }),
  ),
  // 校草, the idol of a school, is literally its grass.
  10: cover(
    'playground',
    who('yuanyuan', 'cheer love', 46, { size: 140 }),
    who('xiaomei', 'cheer love', 268, { size: 140 }),
    who('xiaoming', 'hips smirk', 157, { wear: 'sunglasses' }),
    thing('grass-tuft', 157, 32, 58),
  ),
  11: cover(
    'school-gate',
    who('guard', 'hips grumpy', 214, { y: 176, size: 160 }),
    thing('wall', 157, 188, 330),
    who('lele', 'climb', 92, { size: 126, y: 172 }),
  ),
  // A moustache does not make a father.
  12: cover(
    'office',
    who('lin', 'think', 80, { size: 184 }),
    who('qiang', 'hips worried', 220, { clothes: 'suit', wear: ['moustache', 'sunglasses'], size: 162 }),
    thing('mark-question', 156, 44, 46, { turn: 8 }),
  ),
  // The ant lifts more than the coach.
  13: cover(
    'gym',
    who('coach', 'lift pain', 92, { size: 150, y: 186, hold: 'feather' }),
    thing('ant', 230, 112, 84),
    thing('barbell', 226, 68, 132, { turn: -4 }),
  ),
  14: cover(
    'winter',
    thing('deer', 266, 88, 116),
    who('winterman', 'sit sleepy', 62, { size: 160, y: 186 }),
    who('xiaoming', 'salute', 172, { size: 148, clothes: 'winter', wear: ['whiteBeard', 'winterHat'] }),
    thing('wrapped-gift', 236, 140, 42),
  ),
  // To boast, 吹牛, is literally to blow up a cow.
  15: cover(
    'meadow',
    who('tiedan', 'hips smirk', 72),
    thing('burst', 218, 80, 158),
    thing('cow-face', 218, 80, 96, { turn: 12 }),
  ),
  17: cover(
    'playground',
    who('coach', 'cry', 50, { size: 180 }),
    who('lele', 'cry', 270, { size: 146 }),
    who('wang', 'push shout', 166, { size: 184, hold: 'textbook-maths', flip: true }),
    thing('soccer-ball', 100, 144, 38),
  ),
  // The pupils fool about while the teacher writes on the board.
  19: cover(
    'classroom',
    who('lin', 'back', 222, { size: 180 }),
    who('doudou', 'phone laugh', 48, { size: 142 }),
    who('xiaohong', 'throw', 126, { size: 142, hold: 'paper-plane' }),
    thing('paper-ball', 280, 44, 26),
  ),
  20: cover(
    'plain-purple',
    thing('light-rays', 157, 66, 190),
    who('xiaoming', 'cheer stars', 157, { size: 160, y: 206 }),
    thing('bulb-on', 157, 30, 50),
    thing('rocket', 56, 66, 56),
    thing('puzzle-piece', 262, 46, 48, { turn: 14 }),
    thing('brain', 270, 116, 50),
    thing('star', 46, 132, 34, { turn: -12 }),
  ),
} as const
