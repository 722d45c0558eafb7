/** Pictures printed on homework: idioms to be guessed, and little stories to be told in one sentence. */
import { task, thing, who } from './compose.ts'

export const homework = {
  画龙点睛: task(
    'plain-yellow',
    thing('picture-frame', 330, 92, 214),
    thing('dragon', 322, 94, 124),
    who('scholar', 'point happy', 190, { size: 150, y: 198, hold: 'paintbrush' }),
  ),
  对牛弹琴: task(
    'meadow',
    who('scholar', 'desk closed', 130, { size: 150, y: 186, hold: 'nothing' }),
    thing('zither', 130, 146, 170),
    thing('musical-notes', 236, 50, 50),
    thing('cow', 390, 108, 150, { flip: true }),
    thing('white-question-mark', 470, 40, 40),
  ),
  狐假虎威: task(
    'forest',
    thing('tiger', 380, 92, 190),
    thing('fox-strutting', 230, 124, 120),
    thing('rabbit', 70, 144, 70, { turn: -12 }),
    thing('sweat-droplets', 112, 100, 34),
  ),
  井底之蛙: task(
    'meadow',
    thing('well-inside', 259, 95, 200),
    thing('frog', 259, 142, 60),
    thing('white-cloud', 60, 40, 80),
    thing('sun', 440, 46, 70),
  ),
  亡羊补牢: task(
    'meadow',
    thing('sheep', 400, 100, 96),
    thing('fence', 430, 144, 190),
    thing('fence', 150, 144, 190),
    who('farmer', 'fight worried', 282, { size: 146, y: 190, hold: 'hammer' }),
    thing('wolf-standing', 40, 100, 110),
  ),
  鹤立鸡群: task(
    'farm',
    ...[62, 152, 366, 456].map((x, i) => thing('rooster', x, 142 - (i % 2) * 12, 82, { flip: i > 1 })),
    thing('crane', 259, 96, 180),
  ),
  闻鸡起舞: task(
    'mountain',
    thing('sun', 450, 60, 90),
    thing('tree-stump', 380, 160, 100),
    thing('rooster', 380, 88, 104),
    thing('musical-notes', 300, 50, 44),
    who('scholar', 'dance happy', 160, { size: 150, y: 190, hold: 'sword' }),
  ),
  愚公移山: task(
    ['mountain', 70],
    thing('stone', 360, 148, 84),
    thing('stone', 426, 160, 60),
    who('sage', 'fight grumpy', 170, { size: 150, y: 188, hold: 'garden-spade' }),
    who('boy', 'push', 290, { size: 124, y: 188 }),
  ),
  如鱼得水: task(
    'underwater',
    thing('fish', 259, 104, 140),
    thing('red-heart', 150, 60, 44, { turn: -12 }),
    thing('bubbles', 380, 60, 60),
  ),
  守株待兔: task(
    'meadow',
    who('woodcutter', 'sit love', 110, { size: 150, y: 190 }),
    thing('tree-stump', 280, 138, 110),
    thing('rabbit', 400, 128, 90),
    thing('dizzy', 350, 74, 40),
  ),
  小猴: task('forest', thing('monkey', 230, 100, 150), thing('banana', 316, 84, 76)),
  小鸭: task(['river', 180], ...[110, 250, 400].map((x, i) => thing('duck', x, 100 + (i % 2) * 24, 96))),
}
