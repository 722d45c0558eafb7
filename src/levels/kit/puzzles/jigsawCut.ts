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

/** Where a piece lies in the whole picture. */
interface Tile {
  row: number
  left: number
  right: number
  top: number
  low: number
}

export function cutPicture(cut: Cut): Piece[] {
  const tiles = tilesOf(cut)
  return tiles.map(tile => {
    const { left, right, top, low } = tile
    const home = { x: (left + right) / 2, y: (top + low) / 2 }
    const outline = outlineOf(tile, tiles, cut).map(([x, y]) => [x - home.x, y - home.y] as const)
    return { home, outline, width: right - left, height: top - low, links: linksOf(tile, tiles) }
  })
}

function tilesOf({ width, height, rows }: Cut): Tile[] {
  const rowHeight = height / rows.length
  return rows.flatMap((cuts, row) => {
    const edges = [0, ...cuts, 1].map(fraction => (fraction - 0.5) * width)
    const top = height / 2 - row * rowHeight
    return edges.slice(1).map((right, i) => ({ row, left: edges[i]!, right, top, low: top - rowHeight }))
  })
}

/** The numbers of the tiles that share an edge with this one. */
function linksOf({ row, left, right }: Tile, tiles: readonly Tile[]) {
  return [...tiles.keys()].filter(i => {
    const other = tiles[i]!
    if (other.row === row) return other.left === right || other.right === left
    return Math.abs(other.row - row) === 1 && other.left < right && other.right > left
  })
}

/** The tile's outline with its tabs or tears, clockwise from its upper left corner. */
function outlineOf({ row, left, right, top, low }: Tile, tiles: readonly Tile[], cut: Cut): Point[] {
  /** The tile's corners along its upper or lower edge, and those of the tiles beyond it. */
  const corners = (beyond: number) => {
    const others = tiles.filter(tile => tile.row === beyond).flatMap(tile => [tile.left, tile.right])
    return [left, ...new Set(others.filter(x => x > left && x < right)), right].sort((a, b) => a - b)
  }
  const side = (from: Point, to: Point) => sideOf(from, to, cut)
  /** Draws a side backwards, so that it has the same shape for the pieces on both sides of it. */
  const back = (from: Point, to: Point) => [from, ...side(to, from).slice(1).reverse()]
  const along = (xs: readonly number[], y: number, draw: typeof side) => xs.slice(1).flatMap((x, i) => draw([xs[i]!, y], [x, y]))
  return [
    ...along(corners(row - 1), top, side),
    ...side([right, top], [right, low]),
    ...along(corners(row + 1).reverse(), low, back),
    ...back([left, low], [left, top]),
  ]
}

/** One side of a piece without its last point: straight at the picture's own edge. */
function sideOf(from: Point, to: Point, { width, height, edge }: Cut): Point[] {
  const isOutside = (start: number, end: number, size: number) => start === end && Math.abs(start) > size / 2 - 0.01
  if (isOutside(from[0], to[0], width) || isOutside(from[1], to[1], height)) return [from]
  return [from, ...(edge === 'tabs' ? tab : tear)(from, to)]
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
