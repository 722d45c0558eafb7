/** The bar above the lists of pupils and teachers: the back button, the number of medals, and the button for the archives. */
import { area } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { openArchives } from '../../popups/openers.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { atLeftEdge } from '../../shell/hostEdge.ts'
import { followMedals, medalCounter } from '../../shell/views/common_medalNode.ts'

export const listHead = (title: string) => ({
  btnClose: button('返回', -313, 575, { colour: 'back', width: 110, height: 72, size: 34, setUp: atLeftEdge({ top: 56 }) }),
  '#medals': area(-138, 575, 0, 64, { setUp: atLeftEdge({ top: 60 }), children: { medal: medalCounter(0, 0) } }),
  btnArchives: button(title, 288, 440, {
    setUp: atEdges({ top: 163 }),
    colour: 'hint',
    width: 134,
    height: 134,
    size: 27,
    tall: true,
    iconSize: 68,
    icon: 'card-index-dividers',
  }),
})

/** Returns the list's guard for rewarded ads (one at a time). The list cannot be closed while an ad runs. */
export function followListHead(v: baseComponent, n: NodesOf<ReturnType<typeof listHead>>, whose: 'pupils' | 'teachers') {
  const video = videoGuard(v)
  followMedals(v, n)
  v.click(n.btnClose, () => {
    if (!video.warnIfAdPending()) v.close()
  })
  v.click(n.btnArchives, () => openArchives(v, whose))
  return video
}
