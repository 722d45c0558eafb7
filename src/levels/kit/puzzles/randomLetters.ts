/** Random letters for the tiles of a spelling level. */
import { shuffled } from '../../../engine/index.ts'

const ALPHABET = [...'abcdefghijklmnopqrstuvwxyz']
/** Swear words, each as its letters in alphabetical order. The random letters never complete one. */
export const RUDE = [
  'aco afg ajp bds bmn bno cfu cmn cmu dik dmt eho esx fku gin gow ksy mnr opw',
  'acpr adgo admn adrt aepr aers aghs agls ahst aikp ainz aknw ansu apsz bepu bglm bkno chpu cilt cips cksu cnoo cntu',
  'deky deop drtu eprv film foop ggin gimp gkoo gopy gory hist hmoo lmns lstu noop nopr',
  'bchit benor chikn cikpr eemns egnor einps hnory',
].flatMap(words => words.split(' '))

/** Fills up a word's letters with random ones, none twice and none of `without`, until there are `count`. */
export function withRandomLetters(word: readonly string[], count: number, without: string) {
  const all = [...word]
  for (const letter of shuffled(ALPHABET.filter(letter => ![...word, ...without].includes(letter))))
    if (all.length < count && !completesRude(letter, all)) all.push(letter)
  return all
}

function completesRude(letter: string, others: readonly string[]) {
  const sorted = [...others, letter].sort().join('')
  return RUDE.some(word => word.includes(letter) && new RegExp([...word].join('.*')).test(sorted))
}
