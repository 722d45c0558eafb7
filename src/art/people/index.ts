/** Draws the cast as SVG; runs in the build only. */

import { put, tidy } from '../svg.ts'
import { builds } from './builds.ts'
import { cast } from './cast.ts'
import { drawHead, drawHeadBack, makeFigure } from './figure.ts'
import { type Clothes, type Face, type PersonArt, type Pose, personBox, type Wear, type Who } from './names.ts'
import { partDrawings } from './parts.ts'
import { drawFigure } from './posedFigure.ts'

export interface Drawing {
  svg: string
  width: number
  height: number
}

/** Side and lower edge of the square around a head that is shown alone, in the head's units. */
const HEAD_SIZE = 120
const HEAD_LOW = 54
/** Cuts long hair on heads without a body, where it would close below the chin like a hood. */
const SHORT_HAIR =
  '<clipPath id="short"><path d="M-130,-140 H130 V56 Q80,70 46,56 Q30,38 0,38 Q-30,38 -46,56 Q-80,70 -130,56Z"/></clipPath>'

function frame(art: PersonArt, unit: number, low: number, drawing: string): Drawing {
  const {
    width: boxWidth,
    extent: [x, y, shareX, shareY],
  } = personBox(art)
  const [width, height] = [boxWidth * shareX * unit, shareY * unit]
  const left = (x - 0.5) * boxWidth * unit
  const top = low - (y + shareY) * unit
  const view = [left, top, width, height].map(tidy).join(' ')
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}">${drawing}</svg>`,
    width: tidy(width),
    height: tidy(height),
  }
}

function drawPart(art: PersonArt, who: Who, [part = '', look = '', side = '']: string[]): Drawing {
  const figure = makeFigure({ who, face: part === 'head' ? (look as Face) : 'smile' })
  const { height } = figure.build
  return frame(art, height, height / 2, partDrawings[part]!(figure, look, side))
}

/** The picture of a person, head or part, as large as the frame from `personBox`. */
export function drawPerson(art: PersonArt): Drawing {
  const [kind, who, ...look] = art.split('/')
  const person = cast[who as Who]
  if (!person) throw new Error(`There is nobody called "${who}" in ${art}`)
  if (kind === 'head') {
    const figure = makeFigure({ who: who as Who, face: look[0] as Face })
    const hair = `${SHORT_HAIR}<g clip-path="url(#short)">${drawHeadBack(figure)}</g>`
    return frame(art, HEAD_SIZE, HEAD_LOW, hair + drawHead(figure))
  }
  if (kind === 'part') return drawPart(art, who as Who, look)
  const [pose, face, ...more] = look
  const option = (name: string) => more.find(part => part.startsWith(`${name}=`))?.slice(name.length + 1)
  const hair = option('hair')
  const figure = makeFigure({
    who: who as Who,
    face: face as Face,
    wear: option('wear')?.split('+') as Wear[] | undefined,
    clothes: option('clothes') as Clothes | undefined,
    hair: hair && `#${hair}`,
  })
  const drawn = drawFigure(figure, pose as Pose, { hold: option('hold'), floats: more.includes('floats') })
  return frame(art, builds[person.build].height, 0, more.includes('flip') ? put(drawn, 0, 0, { scale: [-1, 1] }) : drawn)
}
