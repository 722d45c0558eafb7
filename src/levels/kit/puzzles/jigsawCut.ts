/** Cuts a picture into pieces: tabs for a jigsaw, ragged edges for a torn sheet. */
import type { Outline, Vec } from '../../../engine/index.ts'

export interface Cut {
  width: number
  height: number
  /** Where each row is cut, in shares of the width, from the top row down; the pieces are numbered in reading order. */
  rows: readonly (readonly number[])[]
  edge: 'tabs' | 'torn'
}

export interface Piece {
  /** The piece's middle in the whole picture. */
  home: Vec
  /** The piece's outline, relative to `home`. */
  outline: Outline
  width: number
  height: number
  /** The numbers of the neighbouring pieces. */
  links: readonly number[]
}

type Point = readonly [x: number, y: number]

export function cutPicture({ width, height, rows, edge }: Cut): Piece[] {
  const high = height / rows.length
  const tiles = rows.flatMap((cuts, row) => {
    const edges = [0, ...cuts, 1].map(fraction => (fraction - 0.5) * width)
    return edges.slice(1).map((right, i) => ({ row, left: edges[i]!, right, top: height / 2 - row * high }))
  })
  /** Every x between `left` and `right` at which two pieces of a row meet. */
  const corners = (row: number, left: number, right: number) =>
    tiles
      .filter(tile => tile.row === row)
      .flatMap(tile => [tile.left, tile.right])
      .filter(x => x > left && x < right)
  const shaped = edge === 'tabs' ? tab : tear
  const side = (from: Point, to: Point): Point[] => {
    const outside = (at: number, end: number, size: number) => at === end && Math.abs(at) > size / 2 - 0.01
    const outer = outside(from[0], to[0], width) || outside(from[1], to[1], height)
    return outer ? [from] : [from, ...shaped(from, to)]
  }
  /** Draws a side backwards, so that it has the same shape for the pieces on both sides of it. */
  const back = (from: Point, to: Point): Point[] => [from, ...side(to, from).slice(1).reverse()]
  const along = (xs: readonly number[], y: number, draw: typeof side) => xs.slice(1).flatMap((x, i) => draw([xs[i]!, y], [x, y]))

  return tiles.map(({ row, left, right, top }, index) => {
    const home = { x: (left + right) / 2, y: top - high / 2 }
    const low = top - high
    const across = (other: number) => [left, ...new Set(corners(other, left, right)), right].sort((a, b) => a - b)
    const outline = [
      ...along(across(row - 1), top, side),
      ...side([right, top], [right, low]),
      ...along(across(row + 1).reverse(), low, back),
      ...back([left, low], [left, top]),
    ]
    const links = tiles.flatMap((other, i) => {
      const besides = other.row === row && (other.left === right || other.right === left)
      const over = Math.abs(other.row - row) === 1 && other.left < right && other.right > left
      return i !== index && (besides || over) ? [i] : []
    })
    return { home, links, width: right - left, height: high, outline: outline.map(([x, y]) => [x - home.x, y - home.y] as const) }
  })
}

/** A point beside the line from one point to another: `along` px from its start, `out` px to its left. */
const beside = ([ax, ay]: Point, [bx, by]: Point, along: number, out: number): Point => {
  const length = Math.hypot(bx - ax, by - ay)
  const [ux, uy] = [(bx - ax) / length, (by - ay) / length]
  return [ax + ux * along - uy * out, ay + uy * along + ux * out]
}

/** The round knob in the middle of a side. Whether it points in or out depends on where the side lies. */
function tab(from: Point, to: Point): Point[] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1])
  const knob = Math.min(30, length * 0.2)
  const side = Math.round((from[0] + to[0]) / 40 + (from[1] + to[1]) / 30) % 2 === 0 ? 1 : -1
  return Array.from({ length: 13 }, (_, i) => {
    const turn = ((232 - (284 * i) / 12) * Math.PI) / 180
    return beside(from, to, length / 2 + Math.cos(turn) * knob * 0.7, side * (0.55 + Math.sin(turn) * 0.7) * knob)
  })
}

function tear(from: Point, to: Point): Point[] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1])
  const teeth = Math.max(2, Math.round(length / 20))
  return Array.from({ length: teeth - 1 }, (_, i) => {
    const ragged = 5 + 4 * Math.sin((i + 1) * 12.9 + from[0] * 0.7 + from[1] * 0.3)
    return beside(from, to, ((i + 1) / teeth) * length, i % 2 === 0 ? ragged : -ragged)
  })
}
