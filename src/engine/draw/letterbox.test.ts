import type { Container, WebGLRenderer } from 'pixi.js'
import { expect, it } from 'vitest'
import { type Look, Node, Stage } from '../index.ts'
import { DisplayTree } from './displayTree.ts'
import { Letterbox } from './letterbox.ts'

const look = (fill: string, letterbox?: number): Look => ({
  kind: 'shapes',
  shapes: [{ box: [-375, -9, 750, 18], fill }],
  letterbox,
})

it('shows backgrounds and overlays in their order, and nothing that lies between them', () => {
  const { top } = new Stage()
  const screen = top.add(new Node())
  const shade = top.add(new Node('', look('#000', 0)))
  top.add(new Node('', look('#fff')))
  screen.add(new Node('', look('#0f0', 700)))
  shade.opacity = 102
  const display = new DisplayTree()
  const letterbox = new Letterbox()
  const seen: number[][] = []
  const renderer = {
    render({ container }: { container: Container }) {
      // The first two children are the mask and the plain colour that shows where there is no background.
      seen.push(container.children.slice(2).flatMap(({ alpha, children }) => [alpha, children.length]))
    },
  } as unknown as WebGLRenderer
  const draw = () => {
    display.update(top, 0)
    letterbox.draw(renderer, display.root)
  }
  draw()
  letterbox.resize(300, { width: 1350, height: 1334 }, '#92d4f3')
  draw()
  shade.active = false
  draw()
  expect(seen).toEqual([
    [1, 3, 0.4, 1],
    [1, 3],
  ])
})
