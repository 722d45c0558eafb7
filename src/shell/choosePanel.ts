/** A question with two answers, over everything else. */
import { buttons, CREAM, DIM, INK, PAPER } from '../art/palette.ts'
import { area, box, text } from '../art/scene.ts'
import { build, type Node } from '../engine/index.ts'
import type { ChoosePanel } from '../framework/index.ts'
import { MyAnimationTool } from './MyAnimationTool.ts'

const button = (words: string, x: number, fill: string) =>
  box(x, -110, 240, 100, { fill, line: INK, round: 34 }, { '#words': text(words, 0, 0, 36, { colour: PAPER, outline: INK }) })

/** Either button closes the panel and then does its part. */
export function openChoosePanel(parent: Node, { titleText = '', msgText, yesText, noText, yesCB, noCB }: ChoosePanel) {
  const { choosePanel, panel, yes, no } = build(
    {
      choosePanel: area(
        0,
        0,
        750,
        1700,
        { blocks: true },
        {
          '#dim': box(0, 0, 750, 1700, { fill: DIM, opacity: 180 }),
          panel: box(
            0,
            0,
            620,
            400,
            { fill: CREAM, line: INK, lineWidth: 5, round: 44 },
            {
              '#title': text(titleText, 0, 140, 52),
              '#message': text(msgText, 0, 40, 36, { wrap: 540, align: 'center' }),
              no: button(noText, -135, buttons.back),
              yes: button(yesText, 135, buttons.go),
            },
          ),
        },
      ),
    },
    parent,
  )
  const close = (then?: () => void) => () => {
    choosePanel.remove()
    then?.()
  }
  yes.button = { call: close(yesCB) }
  no.button = { call: close(noCB) }
  MyAnimationTool.showViewAnimation(panel)
}
