/** The guide on the teacher's home screen: points at the button for lessons. */
import { statsCtl } from '../../framework/index.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { guide } from '../guides/guide.ts'

const { main_buttons } = uiPath.uiName

export default guide('guide_level', {
  record: 'start',
  steps: [{ control: [main_buttons, '#low/nodeStart'], words: '是时候去教室巡视，\n看看谁没认真上课了！', pulses: true }],
  opened: () => statsCtl.sendMsg('page005'),
  ended: () => statsCtl.sendMsg('page006'),
})
