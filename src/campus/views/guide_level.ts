/** The guide on the teacher's home screen: points at the button for lessons. A smaller one leads back to the chapters. */
import { plainButton } from '../../art/ui/index.ts'
import { build } from '../../engine/index.ts'
import { statsCtl } from '../../framework/index.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { guide } from '../guides/guide.ts'
import { runGame } from '../guides/runGame.ts'

const { main_buttons } = uiPath.uiName

export default guide('guide_level', {
  record: 'start',
  steps: [{ control: [main_buttons, '#low/nodeStart'], words: '是时候去教室巡视，\n看看谁没认真上课了！', pulses: true }],
  opened(v, teacher) {
    statsCtl.sendMsg('page005')
    v.click(build({ btnRun: plainButton('继续闯关', -66, -30) }, teacher).btnRun, runGame)
  },
  ended: () => statsCtl.sendMsg('page006'),
})
