/** For tests: an error that the game would survive ends them. */
import { faults } from './faults.ts'

faults.tell = error => {
  throw error
}
