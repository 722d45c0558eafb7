/** Guides the player to the classroom, once it is unlocked: a clock rings, then a hand points the way. */
import { pic } from '../../art/scene.ts'
import { build, forever, turnTo } from '../../engine/index.ts'
import { AudioManager, statsCtl } from '../../framework/index.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { guide } from '../guides/guide.ts'

const { levelButtonsView, classroom_chooseCourseView } = uiPath.uiName
const RINGS = 2
const clock = { clock: pic('alarm-clock', 0, 60, 300) }

export default guide('guide_levelClass', {
  record: 'levelClass',
  before(v, start) {
    statsCtl.sendMsg('page007')
    AudioManager.PlayEffect('start')
    const made = build(clock, v.node)
    made.clock.run(forever(turnTo(9, 0.05), turnTo(-9, 0.1), turnTo(0, 0.05)))
    v.node.after(RINGS, () => {
      statsCtl.sendMsg('page008')
      made.clock.remove()
      start()
    })
  },
  steps: [
    {
      control: [levelButtonsView, 'nodeButtons/Button Class'],
      words: '同学们，你们的体育老师\n来不了，这节课上语文。',
      pulses: true,
      done() {
        statsCtl.sendMsg('page018')
        statsCtl.sendMsg('page009')
      },
    },
    {
      control: [classroom_chooseCourseView, 'classroom_chooseCourseItem'],
      words: '选择语文课程',
      done: () => statsCtl.sendMsg('page010'),
    },
  ],
})
