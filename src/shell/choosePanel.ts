/** A question with two answers, over everything else. */
import { group, text } from '../art/scene.ts'
import { button, dim, panel, popIn } from '../art/ui/index.ts'
import { build, type Node } from '../engine/index.ts'
import type { ChoosePanel } from '../framework/index.ts'
import { twoLines } from './twoLines.ts'

const answers = { width: 240, height: 104, size: 40 }

/** Either button closes the panel and then runs its callback. */
export function openChoosePanel(parent: Node, { titleText = '', msgText, yesText, noText, yesCB, noCB }: ChoosePanel) {
  const close = (then?: () => void) => () => {
    n.choosePanel.remove()
    then?.()
  }
  const n = build(
    {
      choosePanel: group(0, 0, {
        children: {
          '#dim': dim(),
          panel: panel({
            width: 620,
            height: 400,
            children: {
              '#title': text(titleText, 0, 130, 52),
              '#message': text(twoLines(msgText, 14), 0, 34, 36, { wrap: 520, align: 'center', outlineWidth: 0 }),
              no: button(noText, -138, -108, { ...answers, button: close(noCB), colour: 'back' }),
              yes: button(yesText, 138, -108, { ...answers, button: close(yesCB) }),
            },
          }),
        },
      }),
    },
    parent,
  )
  popIn(n.panel)
}
