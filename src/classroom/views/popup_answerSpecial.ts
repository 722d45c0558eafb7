/** The popup that offers, before some lessons, a first question that is worth more medals. */
import { answerOffer } from '../answerOffer.ts'
import { SPECIAL } from '../judging.ts'

export default answerOffer('popup_answerSpecial', {
  title: '特殊题目',
  colour: '#8f7bea',
  who: 'doudou',
  look: { pose: 'think' },
  what: '获得奖章',
  medals: () => SPECIAL,
  lines: ['据说', '智商180', '的人才能答对\n到底是怎样的题目呢？'],
  take: '立即挑战',
  event: 'rewarde_btn045',
})
