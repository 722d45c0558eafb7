/** The classroom and the special modes, as their popups and buttons show them. */
import { bust, head, thing, who } from './compose.ts'

export const modes = {
  newYear: head(
    '#c23b46',
    thing('lantern-lit', 60, 96, 120),
    thing('lantern-lit', 550, 96, 120),
    who('lin', 'cheer laugh', 305, { size: 236, y: 366, clothes: 'tangRed' }),
    who('yuanyuan', 'cheer laugh', 186, { size: 202, y: 372 }),
    who('tiedan', 'cheer laugh', 424, { size: 202, y: 372 }),
    thing('firecracker', 70, 262, 110, { turn: -10 }),
    thing('red-envelope', 538, 266, 96, { turn: 10 }),
  ),
  'newYear-gifts': head(
    '#c23b46',
    thing('lantern-lit', 60, 96, 120),
    thing('lantern-lit', 550, 96, 120),
    who('lin', 'hold laugh', 305, { size: 236, y: 366, clothes: 'tangRed', hold: 'wrapped-gift' }),
    who('yuanyuan', 'hold laugh', 186, { size: 202, y: 372, hold: 'red-envelope' }),
    who('tiedan', 'hold laugh', 424, { size: 202, y: 372, hold: 'red-envelope' }),
    thing('wrapped-gift', 66, 266, 104, { turn: -8 }),
    thing('wrapped-gift', 544, 268, 96, { turn: 8 }),
  ),
  gaoKao: head(
    '#4c6cc0',
    thing('graduation-cap', 76, 100, 110, { turn: -12 }),
    thing('alarm-clock', 520, 96, 92, { turn: 8 }),
    who('lin', 'raise happy', 305, { size: 236, y: 366 }),
    who('doudou', 'hold happy', 190, { size: 202, y: 372, hold: 'test-sheet-full' }),
    who('moli', 'hold happy', 420, { size: 202, y: 372, hold: 'textbook-chinese' }),
    thing('test-sheet-full', 80, 266, 100, { turn: -10 }),
    thing('trophy', 536, 262, 100),
  ),
  class: head(
    ['classroom', 82],
    who('lin', 'point happy', 305, { size: 220, y: 330, hold: 'chalk' }),
    who('xiaohong', 'desk happy', 112, { size: 196, y: 372 }),
    who('lele', 'raise happy', 494, { size: 196, y: 372 }),
  ),
  'class-button': bust(
    null,
    thing('blackboard', 112, 92, 176),
    who('lin', 'hips laugh', 112, { size: 184, y: 206 }),
    thing('head/xiaoming/happy', 36, 136, 56),
    thing('head/xiaohong/laugh', 184, 136, 56),
  ),
}
