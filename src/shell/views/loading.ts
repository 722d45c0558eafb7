/** Covers the screen while one root view gives way to another. */
import { grounds } from '../../art/palette.ts'
import { box, text } from '../../art/scene.ts'
import { view } from '../view.ts'

export default view('splash_loading', {
  ground: box(0, 0, 750, 1700, { fill: grounds.play, blocks: true }),
  label: text('加载中...', 0, -60, 40),
})
