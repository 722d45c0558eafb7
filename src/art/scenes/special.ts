/** Covers of the New Year mode and the exam mode. */
import { cover, thing, who } from './compose.ts'

export const special = {
  1001: cover(
    'new-year',
    thing('door-open', 157, 84, 150),
    thing('couplet-left', 98, 80, 110),
    thing('couplet-right', 216, 80, 110),
    who('xiaoming', 'cheer laugh', 44, { size: 144, clothes: 'tangRed' }),
    who('yuanyuan', 'cheer laugh', 270, { size: 144 }),
    thing('firecracker', 157, 110, 60),
  ),
  1002: cover(
    'winter',
    thing('snowman', 256, 88, 120),
    thing('holiday-homework', 66, 128, 62, { turn: -14 }),
    who('lele', 'shrug worried', 150, { size: 146, wear: 'scarf' }),
    ...[142, 118, 94].map((y, i) => thing('exercise-book-pile', 96 + i * 4, y, 66)),
  ),
  1003: cover(
    'new-year',
    who('granny', 'hug laugh', 76, { size: 172 }),
    thing('red-envelope', 154, 92, 64, { turn: 8 }),
    who('kid', 'cheer stars', 234, { size: 144, clothes: 'tangRed' }),
  ),
  // The mother takes the New Year money, "to keep it safe".
  1004: cover(
    'new-year',
    who('mother', 'hips smirk', 88, { size: 176 }),
    thing('red-envelope', 146, 118, 58, { turn: -10 }),
    who('kid', 'cry', 230, { size: 144, clothes: 'tangRed' }),
    thing('piggy-bank', 284, 134, 52),
  ),
  1005: cover(
    'night',
    thing('lantern-lit', 60, 50, 84),
    thing('lantern-lit', 157, 34, 66),
    thing('lantern-lit', 256, 50, 84),
    who('xiaohong', 'cheer stars', 104, { size: 140, y: 200 }),
    who('doudou', 'cheer laugh', 212, { size: 140, y: 200 }),
  ),
  // A stick of fried dough and two eggs look like the number 100: full marks in the exam.
  2001: cover(
    'dining-room',
    who('xiaoming', 'cheer stars', 68, { size: 150 }),
    thing('dough-stick', 154, 88, 112),
    thing('egg', 206, 90, 84),
    thing('egg', 270, 90, 84),
  ),
  2002: cover(
    'school-gate',
    who('tiedan', 'hide shock', 112, { size: 158 }),
    thing('admission-ticket', 112, 30, 60, { turn: -8 }),
    thing('backpack', 38, 120, 66, { turn: 150 }),
    who('guard', 'hips', 240, { size: 172 }),
  ),
  2003: cover(
    'classroom',
    who('xueer', 'write worried', 110),
    thing('thought-bubble', 222, 60, 130),
    thing('word-slot', 214, 54, 48),
  ),
  2004: cover(
    'classroom',
    who('qiang', 'run laugh', 94, { size: 150, hold: 'test-sheet' }),
    who('wang', 'hide shock', 222, { size: 176 }),
    thing('alarm-clock', 160, 38, 42),
  ),
}
