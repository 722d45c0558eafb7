import { expect, test } from 'vitest'
import { evenLines, halves, twoLines } from './twoLines.ts'

test.each([
  ['作业没丢，只是躲起来了。', '作业没丢，只是躲起来了。'],
  ['原来他爱上的是数学书！老师批准了。', '原来他爱上的是数学书！\n老师批准了。'],
  ['老师说：“安静！”全班都听见了走廊的风。', '老师说：“安静！”\n全班都听见了走廊的风。'],
  ['做人就要做一个徘徊在学霸和学神之间的人。', '做人就要做一个徘徊\n在学霸和学神之间的人。'],
])('%s', (words, lines) => expect(twoLines(words, 15)).toBe(lines))

test.each([
  ['按住刷子。'],
  ['两根手指往中间捏，', '把画面缩小，', '再把鸡妈妈拖到蛋上孵一孵。'],
  ['哥哥永远大5岁，10+5=15：', '按到15，再点“确定”。'],
  ['从左到右：拿奖杯的配大笑，', '作业破了的配发火，', '遇到蜘蛛的配惊吓，', '冰激凌掉了的配大哭。'],
])('%s …', (...lines) => expect(evenLines(lines.join(''), 13)).toBe(lines.join('\n')))

test.each([
  ['地球绕太阳一圈', '大约多少天？'],
  ['写《本草纲目》', '的人是'],
  ['床前明月光，', '疑是地上霜。'],
  ['She ____', ' my mother.'],
  ['正确答案是', '【Schoolbag】'],
])('%s | %s', (first, second) => expect(halves(first + second)).toBe(`${first}\n${second.trim()}`))
