import { expect, test } from 'vitest'
import { artOfFigure, bullyFigure } from '../art/people/skeleton.ts'
import { Node, pictures, Stage } from '../engine/index.ts'
import { loadSkeleton } from './loadSkeleton.ts'

test('all faces of a figure stay at hand until it goes, also those that it does not show just now', async () => {
  const gone: string[] = []
  pictures.plug({ load: () => true, unload: (_, name) => void gone.push(name) })
  const figure = bullyFigure()
  const place = new Stage().top.add(new Node('place'))
  await loadSkeleton(place, figure)
  pictures.dropUnused()
  expect(gone).toEqual([])
  place.remove()
  pictures.dropUnused()
  expect(gone.sort()).toEqual(artOfFigure(figure).sort())
})
