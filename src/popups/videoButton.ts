/** Buttons that play a rewarded video. A remote flag decides whether they show a film icon; without it the text is centred. */
import { pic } from '../art/scene.ts'
import { type ButtonOptions, button } from '../art/ui/index.ts'
import type { Holding, Node, Spec } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { videoIconCtl } from '../shell/videoIconCtl.ts'

const DEFAULT_SIZE = 42
/** Size of the film icon, as a multiple of the font size. */
const FILM = 1.5

export function videoButton<const K = unknown>(
  words: string,
  x: number,
  y: number,
  options: ButtonOptions & Holding<K> = {},
): Spec<K> {
  const { size = DEFAULT_SIZE, shift: [dx, dy] = [0, 0], children } = options
  const film = () => pic('video-mark', dx, dy + 4, size * FILM)
  return button(words, x, y, { colour: 'video', ...options, children: { '#film': film(), '#filmTT': film(), ...children } as K })
}

export function followVideoIcon(v: baseComponent, ...nodes: Node[]) {
  for (const node of nodes) {
    const label = node.part('#label')
    const film = node.part('#film')
    const other = node.part('#filmTT')
    const { x } = label
    videoIconCtl(v, { imgVideoIcon: film, imgVideoIconTT: other })
    label.attach({
      update() {
        const room = film.active || other.active ? film.width * 1.1 : 0
        label.x = x + room / 2
        film.x = other.x = x - label.width / 2
      },
    })
  }
}
