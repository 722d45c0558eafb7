/** Buttons that play a rewarded video. Their film sign follows a remote switch; without it the words stand in the middle. */
import { pic } from '../art/scene.ts'
import { type ButtonMore, button, type Call } from '../art/ui/index.ts'
import { MyConstans } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { directorEvents } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { videoIconCtl } from '../shell/videoIconCtl.ts'

export function videoButton(words: string, x: number, y: number, call: Call, more: ButtonMore = {}) {
  const { height = 108, size = 42 } = more
  const left = (-words.length * size) / 2 - height * 0.08
  return button(words, x, y, call, {
    ...{ colour: 'video', shift: [height * 0.3, 0] },
    ...more,
    kids: {
      '#film': pic('video-mark', left, 4, height * 0.6),
      '#filmTT': pic('video-mark', left, 4, height * 0.6),
      ...more.kids,
    },
  })
}

export function followFilmSign(v: baseComponent, ...nodes: Node[]) {
  for (const node of nodes) {
    const [label, film, other] = ['#label', '#film', '#filmTT'].map(name => node.child(name)!) as [Node, Node, Node]
    const { x } = label
    const place = () => {
      label.x = film.active || other.active ? x : 0
    }
    videoIconCtl(v, { imgVideoIcon: film, imgVideoIconTT: other })
    v.shown(place)
    v.hear(MyConstans.msg.httpRequestConfigSuccess, place, directorEvents)
  }
}
