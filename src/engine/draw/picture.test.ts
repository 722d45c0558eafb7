import { type Container, Texture } from 'pixi.js'
import { expect, it, vi } from 'vitest'
import { Node, pictures, Stage } from '../index.ts'
import { DisplayTree } from './displayTree.ts'

it('shows a loaded picture at once, also in place of one that was fading in', async () => {
  pictures.plug({ load: art => (art === 'late' ? Promise.resolve(Texture.WHITE) : Texture.WHITE), unload() {} })
  const { top } = new Stage()
  const display = new DisplayTree()
  const node = top.add(new Node('', { kind: 'picture', art: 'late' }))
  const alpha = () => {
    display.update(top, 0.01)
    return (node.view as { container: Container }).container.alpha
  }
  alpha()
  await vi.waitFor(() => expect(alpha()).toBeLessThan(0.2))
  node.show({ kind: 'picture', art: 'there' })
  expect(alpha()).toBe(1)
})

it('shows a picture again that was emptied and is filled', () => {
  pictures.plug({ load: () => Texture.WHITE, unload() {} })
  const { top } = new Stage()
  const display = new DisplayTree()
  const node = top.add(new Node())
  const seen = [0, 1].map(fill => {
    node.show({ kind: 'picture', art: 'bar', fill })
    display.update(top, 0)
    return (node.view as { container: Container }).container.renderable
  })
  expect(seen).toEqual([false, true])
})
