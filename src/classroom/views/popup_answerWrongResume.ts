/** The popup after a lesson's first wrong answer: it offers a video that makes up for the mistake. */
import { answerOffer } from '../answerOffer.ts'
import { coursePrices } from '../judging.ts'

export default answerOffer('popup_answerWrongResume', {
  title: '本题答错',
  colour: '#f2697c',
  who: 'xiaoming',
  look: { pose: 'cry' },
  what: '扣除奖章',
  medals: () => -coursePrices().lost,
  lines: ['是否马上', '挽回损失', '并且获得本题的奖章奖励？'],
  take: '挽回损失',
  event: 'rewarde_btn044',
})
