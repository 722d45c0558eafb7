/** All parts of screens, to be looked at: `tools/ui/index.html`, and a second page with `?more`. */
import { loadFont } from '../../src/art/font.ts'
import { artUrl, usedArt } from '../../src/art/index.ts'
import { headArt } from '../../src/art/people/names.ts'
import { person, pic, text } from '../../src/art/scene.ts'
import * as ui from '../../src/art/ui/index.ts'
import { startView } from '../../src/engine/draw/gameView.ts'
import { build, type Scene, Stage } from '../../src/engine/index.ts'
import { addresses, pictures } from '../../src/engine/resources.ts'
import { toggle } from '../../src/engine/ui/controls.ts'

const basics = {
  ground: ui.ground('list'),
  top: ui.wavyTop(),
  hearts: ui.pill('red-heart', -264, 575, { plus: true, count: '58' }),
  keys: ui.pill('key', -55, 575, { plus: true, count: '3' }),
  back: ui.button('返回', -279, 440, { colour: 'back', width: 120, height: 104, size: 36 }),
  again: ui.button('重来', -139, 440, { colour: 'restart', width: 120, height: 104, size: 36 }),
  hint: ui.button('提示', 61, 440, { colour: 'hint', width: 240, height: 104, size: 42, icon: 'light-bulb' }),
  skip: ui.button('跳过', 271, 440, { colour: 'skip', width: 140, height: 104, size: 36 }),
  panel: ui.panel({
    y: -20,
    width: 620,
    height: 560,
    children: {
      ribbon: ui.ribbon('恭喜过关', 0, 280),
      close: ui.roundButton('close', 296, 266),
      shine: ui.shine(0, 90, 130),
      prize: pic('wrapped-gift', 0, 90, 150),
      bar: ui.progressBar(0, -50, { width: 400, fraction: 0.6, height: 46, words: '4.32s' }),
      next: ui.button('继续', 110, -190, { width: 266, size: 50 }),
      video: ui.button('双倍', -150, -190, { colour: 'video', width: 220, height: 90, icon: 'video-mark' }),
      badge: ui.badge('76', -220, 120),
      stamp: ui.stamp('完成', 220, 60),
    },
  }),
  left: ui.roundButton('left', -110, -360, { colour: '#cbbba4' }),
  page: ui.card({ y: -360, width: 130, height: 54, round: 27, children: { pages: text('1/17', 0, 0, 34) } }),
  right: ui.roundButton('right', 110, -360),
  card: ui.card({
    x: -200,
    y: -520,
    width: 300,
    height: 200,
    children: { who: person('xiaoming', { pose: 'wave' }, 0, 0, 170) },
  }),
  decline: ui.plainButton('不用了', 150, -460),
  toast: ui.toast('敬请期待!', 150, -560),
}

const options = {
  ground: ui.ground('play'),
  rank: ui.rankBar('seedling', '幼苗班', -200, 600, { fraction: 0.5 }),
  lesson: ui.stepsPill('语文课', 0, 520, 3),
  finished: ui.stepsPill('数学课', 0, 430, 3),
  tasks: ui.tab('任务', -140, 360),
  deeds: ui.tab('成就', 110, 360),
  panel: ui.panel({
    y: 190,
    width: 690,
    height: 256,
    children: {
      row: ui.card({
        y: 40,
        width: 620,
        height: 130,
        children: {
          bar: ui.progressBar(-120, -30, { width: 240, fraction: 1, height: 28, colour: 'green', words: '1/1' }),
          empty: ui.progressBar(-120, 20, { width: 240, height: 28, colour: 'green', words: '0/1' }),
          take: ui.button('领取', 110, 0, { width: 130, height: 92, size: 34 }),
          none: ui.button('领取', 236, 0, { width: 130, height: 92, size: 34 }),
          dot: ui.redDot(170, 46),
        },
      }),
      tick: ui.checkBox('看视频双倍领取', -130, -70),
      on: ui.onOff(130, -70),
      off: ui.onOff(256, -70),
    },
  }),
  tile: ui.pageTile('clipboard', '任务', -290, -30),
  icon: ui.button('学生档案', -130, -30, {
    colour: 'hint',
    width: 136,
    height: 132,
    size: 28,
    icon: 'card-file-box',
    tall: true,
  }),
  claim: ui.button('双倍\n领取', 40, -30, { colour: 'video', width: 180, height: 110, size: 32, icon: 'video-mark' }),
  spinner: ui.spinner(220, -30),
  sheet: ui.sheet(-130, {
    children: {
      one: ui.portraitCard('甜甜', {
        x: -194,
        y: -130,
        width: 178,
        height: 178,
        children: { face: pic(headArt('xiaohong', 'smile'), 0, 18, 110), state: ui.badge('已坐4号桌', 0, 89, { size: 24 }) },
      }),
      two: ui.portraitCard('雪儿', {
        y: -130,
        width: 178,
        height: 178,
        field: '#e6ddd0',
        children: {
          face2: pic(headArt('moli', 'smile'), 0, 18, 110),
          state2: ui.badge('领取1/3', 0, 89, { size: 24, fill: '#8f7bea', icon: 'video-mark' }),
        },
      }),
      dots: { ...ui.redDot(0, -250), look: ui.pageDots(3, 1) },
      toast: ui.toast('完成所有课程以后，就能在这里看到全班同学一起拍的毕业照片啦！', 0, -340),
    },
  }),
}

addresses.picture = artUrl
await loadFont('first')
const stage = new Stage()
if (location.search === '?more') {
  const n = build(options, stage.top)
  ui.showSteps(n.lesson, ['right', 'now', 'next'])
  ui.showSteps(n.finished, ['right', 'right', 'wrong'])
  ui.showTab(n.tasks, true)
  ui.colourButton(n.none, 'back')
  for (const [box, on] of [
    [n.tick, true],
    [n.on, true],
    [n.off, false],
  ] as const)
    toggle(box, on)
} else build(basics as Scene, stage.top)

const view = await startView(stage)
await pictures.preload(usedArt.keys()).catch(console.error)
// Draws several times: late pictures first appear, then fade in.
for (let i = 0; i < 3; i++) view.draw(1)
document.body.dataset.shown = 'start'
