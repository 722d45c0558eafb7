/** On the chapter list: the teacher fetches a pupil just won, who then flies into the classroom. */
import { INK, PAPER } from '../../art/palette.ts'
import { personArt } from '../../art/people/names.ts'
import { area, box, group, person, picture, text, wideDrawing } from '../../art/scene.ts'
import { dim, rattle } from '../../art/ui/index.ts'
import { Cfg, MyConstans } from '../../data/index.ts'
import { backOut, call, forever, moveTo, par, putAt, repeat, scaleTo, wait } from '../../engine/index.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { listRows } from '../listRows.ts'

const HEIGHT = 230
/** Registered at import time, so that the build bundles these pictures. */
const students = Cfg.Student.rows.map(({ who }) => picture(personArt(who, { pose: 'fall' }), HEIGHT))

/** How far the light streaks fly to each side; the height of each, and the seconds until it sets off. */
const STREAK_DISTANCE = 578
const streaks = [
  { y: -70, delay: 0 },
  { y: 115, delay: 0.4 },
  { y: -128, delay: 0.6 },
]
const appear = (seconds: number) => scaleTo(1, seconds, backOut)

export default view(
  'level_student_reward',
  {
    nodeMask: dim(0.5),
    nodeBackground: wideDrawing([{ box: [-380, -190, 760, 380], fill: '#ffc93c', stroke: INK, width: 6 }], 0, 0, [760, 380], {
      children: { nodeLight: streaks.map(({ y }) => box(-STREAK_DISTANCE, y, 260, 16, { fill: '#fff0b8', round: 8 })) },
    }),
    nodeTexture: group(-670, -53, {
      children: {
        nodeTextureTeather: person('lin', { pose: 'point', face: 'shout' }, -200, 20, 300, { breathes: false }),
        nodeTextureTalk: box(56, 170, 400, 92, {
          fill: PAPER,
          line: INK,
          round: 34,
          children: { '#words': text('给我回<color=#e2452f>教室</color>认真上课！', 0, 0, 34, { rich: true, outlineWidth: 0 }) },
        }),
        nodeTextureStudent: person('tiantian', { pose: 'fall' }, 170, -20, HEIGHT, { breathes: false }),
      },
    }),
    nodeBtn: area(-240, -567, 0, 0, { setUp: listRows.place('buttons') }),
  },
  (v, n) => {
    const rustle = call(() => AudioManager.PlayEffect('a_huadong'))

    function bringIn() {
      for (const [i, node] of n.nodeLight.entries())
        node.run(wait(streaks[i]!.delay), forever(putAt(-STREAK_DISTANCE, node.y), moveTo(STREAK_DISTANCE, node.y, 1.2)))
      n.nodeTexture.run(
        rustle,
        moveTo(0, -53, 0.5, backOut),
        call(() => {
          n.nodeTextureStudent.run(forever(par(repeat(4, rustle, wait(0.1)), rattle(5, 2)), wait(0.2)))
          n.nodeTextureTeather.run(forever(scaleTo(1.05, 0.2), scaleTo(1, 0.2), wait(0.2)))
        }),
      )
      n.nodeTextureTalk.run(wait(0.5), appear(0.2), rattle(10, 1))
    }

    function sendOff() {
      const student = n.nodeTextureStudent
      v.node.adopt(student)
      student.stop()
      n.nodeMask.active = n.nodeBackground.active = n.nodeTexture.active = false
      const { x, y } = n.nodeBtn
      student.run(par(moveTo(x, y, 0.8), scaleTo(0, 0.8)), call(arrive))
    }
    function arrive() {
      gameEvents.emit(MyConstans.msg.updateNewStudentCount, true)
      v.close()
    }

    n.nodeTextureTalk.scale = 0
    n.nodeBackground.scaleY = 0
    n.nodeBackground.run(scaleTo(1, 0.15), call(bringIn), wait(2), call(sendOff))
    return {
      initData(student: number) {
        n.nodeTextureStudent.look = students[student - 1]!
      },
    }
  },
)
