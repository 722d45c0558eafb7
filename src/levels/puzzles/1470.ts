import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1470, {
  title: '看图拼出英文单词！',
  word: 'milk',
  picture: { cow: pic('cow-face', 90, 10, 130), milk: pic('glass-of-milk', 185, -20, 150) },
  scene: {
    back: place('farm'),
    friend: person('baby', { pose: 'hug' }, -236, 45, 170, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('喝了长高！', -65, 165, { tail: -1, wrong: '越喝越矮！' }),
  },
  hint: '白白的，喝完嘴上长胡子。',
  answer: '依次点字母 m、i、l、k。',
  caption: '牛吃的是草，你长的是个儿。',
})
