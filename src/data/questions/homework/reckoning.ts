/** Works out what pupils ought to have written. */

const times = (product: string) =>
  product.split(/(?=[×÷])/).reduce((result, factor) => {
    if (factor.startsWith('×')) return result * Number(factor.slice(1))
    return factor.startsWith('÷') ? result / Number(factor.slice(1)) : Number(factor)
  }, 0)

/** "1+2×3" is 7. */
export const resultOf = (sum: string): number => sum.split(/(?=[-+])/).reduce((result, product) => result + times(product), 0)

const relations: { readonly [sign: string]: (a: number, b: number) => boolean } = {
  '=': (a, b) => a === b,
  '<': (a, b) => a < b,
  '>': (a, b) => a > b,
}

/** Whether "5+3=6+2" or "12<21" is true. */
export function holds(statement: string): boolean {
  const [left = '', sign = '', right = ''] = statement.split(/([=<>])/)
  return relations[sign]?.(resultOf(left), resultOf(right)) ?? false
}

const numbers = Array.from({ length: 101 }, (_, i) => String(i))

/** Fills the brackets with every number, or every sign, that makes the statement true: "5+3=[8]+2" becomes "5+3=6+2". */
export function fillings(gap: string): string[] {
  const signs = /[=<>]/.test(gap.replace(/\[.+\]/, '')) ? '+-×÷' : '=<>'
  const all = /\[\d+\]/.test(gap) ? numbers : [...signs]
  return all.map(filling => gap.replace(/\[.+\]/, filling)).filter(holds)
}
