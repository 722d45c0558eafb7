/** The purple button of the result screens: it gives a key for a rewarded video, or for sharing the recording. */
import { BADGE, buttons } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { type ButtonOptions, button, rimOf } from '../../art/ui/index.ts'

interface KeyOptions extends ButtonOptions {
  /** What the key is given for. */
  how: string
}

export const keyButton = (words: string, x: number, y: number, { how, ...options }: KeyOptions) =>
  button(words, x, y, {
    colour: 'video',
    width: 250,
    height: 124,
    size: 34,
    shift: [36, 18],
    ...options,
    children: {
      '#key': pic('key', -78, 2, 74),
      '#how': text(how, 36, -26, 26, { colour: BADGE, outline: rimOf(buttons.video), outlineWidth: 6 }),
    },
  })
