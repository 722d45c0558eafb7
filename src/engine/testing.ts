/** For tests: errors that the game would only report are thrown. */
import { faults } from './faults.ts'

faults.tell = error => {
  throw error
}
