/** Whether a point lies in a drawn shape. */
import { type Outline, outlineContains, type Vec } from './geometry.ts'
import type { Shape } from './look.ts'

export function shapeContains(shape: Shape, p: Vec): boolean {
  if ('box' in shape) {
    const [x, y, width, height] = shape.box
    return p.x >= x && p.x <= x + width && p.y >= y && p.y <= y + height
  }
  if ('circle' in shape) return Math.hypot(p.x - shape.circle[0], p.y - shape.circle[1]) <= shape.circle[2]
  if ('oval' in shape) {
    const [x, y, radiusX, radiusY] = shape.oval
    return ((p.x - x) / radiusX) ** 2 + ((p.y - y) / radiusY) ** 2 <= 1
  }
  if ('outline' in shape) return outlineContains(shape.outline, p)
  if ('line' in shape) return nearLine(shape.line, p, (shape.width ?? 1) / 2)
  throw new Error('Only drawings can hold a path; masks are made of boxes, circles, ovals, outlines and lines')
}

function nearLine(line: Outline, p: Vec, reach: number) {
  return line.some(([bx, by], i) => {
    const [ax, ay] = line[Math.max(0, i - 1)]!
    const length = (bx - ax) ** 2 + (by - ay) ** 2
    const t = length === 0 ? 0 : Math.max(0, Math.min(1, ((p.x - ax) * (bx - ax) + (p.y - ay) * (by - ay)) / length))
    return Math.hypot(p.x - ax - t * (bx - ax), p.y - ay - t * (by - ay)) <= reach
  })
}
