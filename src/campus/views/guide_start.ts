/** The first guide for new players: it points at the first chapter's card, and a tap anywhere starts that chapter. */
import { uiPath } from '../../shell/uiPath.ts'
import { guide } from '../guides/guide.ts'
import { runGame } from '../guides/runGame.ts'

const { levelListView } = uiPath.uiName

export default guide('guide_start', {
  record: 'first',
  steps: [
    {
      control: [levelListView, 'Node Container/Node Levels/Node Level'],
      words: '同学们最近都没把心思\n放在学习上。看来我要\n好好给他们上一课！',
    },
  ],
  elsewhere: runGame,
})
