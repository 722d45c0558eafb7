import { expect, test } from 'vitest'
import { bundle, unbundle } from './bundle.ts'

test('files come out of a bundle as they went in, whatever their names and bytes', () => {
  const files = [
    ['head/笑', Uint8Array.of(10, 0, 255)],
    ['empty', Uint8Array.of()],
    ['a\nb', Uint8Array.of(91, 10)],
  ] as const
  expect([...unbundle(Uint8Array.from(bundle(files)))]).toEqual(files)
})
