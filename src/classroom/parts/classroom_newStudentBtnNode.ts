/** Beside the board: the next pupil whom videos win. */
import { newcomer, newcomerButton } from '../../popups/newcomerButton.ts'
import { part } from '../part.ts'

export const newStudentBtnNode = part({ btnNewStudent: newcomerButton(0, 0, 196, 92) }, (v, n) =>
  newcomer(v, n.btnNewStudent, { event: 'btn136', kinds: ['student'], mayAskFirst: true }),
)
