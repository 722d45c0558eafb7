/** How many hairs has the mermaid? Only the wind tells: her wig flies off, and what is left can be counted. */
import { drawing, person, pic, picture } from '../../../art/scene.ts'
import { forever, hide, moveBy, type Node, par, turnBy, v } from '../../../engine/index.ts'
import { type LevelTexts, level } from '../file.ts'
import { leadsTo, wiggle } from '../judge/clues.ts'
import { counterPanel, enterCount } from '../presets/counterPanel.ts'
import { OptionFlag } from '../presets/optionFlag.ts'
import { place } from '../scene/places.ts'
import { bubble } from '../scene/speech.ts'
import { wordsOf } from '../scene/tiles.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'

interface Windy extends LevelTexts {
  title: string
  /** What she says at a wrong number. */
  wrong: string
  /** The number of hairs left under the wig. */
  hairs: number
  /** A second button makes the wind so strong that the hairs fly as well. */
  strong?: boolean
}

const hair = (i: number, count: number) => {
  const lean = i - (count - 1) / 2
  const path = `M0,0 C${lean * 3},20 ${lean * 4},34 ${lean * 6 + 16},46`
  return drawing([{ path, stroke: '#e0577f', width: 7 }], 130 + lean * 21, 77 - Math.abs(lean) * 5, [20, 40], {
    hidden: true,
  })
}

export const windyHair = (id: number, { title, wrong, hairs, strong = false, ...texts }: Windy) =>
  level(
    id,
    OptionFlag,
    {
      ...texts,
      title,
      nodes: {
        room: place('bathroom'),
        fan: pic('fan', -255, -80, 230, { frames: [picture('fan-running', 230)] }),
        wind: pic('wind-lines', -95, -25, 170, { hidden: true }),
        red: pic('push-button', -145, -150, 100),
        green: pic('push-button-green', -30, -150, 100, { hidden: !strong }),
        mermaidNode1: person('mermaid', { pose: 'wave', face: 'wink' }, 130, -55, 270),
        mermaidNode2: person('baldmermaid', { pose: 'stand', face: 'shock' }, 130, -55, 270, {
          hidden: true,
          frames: [{ pose: 'shrug', face: 'laugh' }],
        }),
        hairs: Array.from({ length: hairs }, (_, i) => hair(i, hairs)),
        wig: pic('wig-pink', 130, 15, 150, { hidden: true }),
        words: bubble('猜猜我的发量！', 212, 140, { tail: -1, size: 30, wrong }),
        razor: pic('razor', 285, -145, 100, { children: { videoIcon: pic('video-mark', 36, 36, 46) } }),
        panel: counterPanel(),
      },
      solve(f, n) {
        if (n.mermaidNode1.active) f.tap(n.red)
        f.wait(0.3)
        if (strong) f.tap(n.green)
        f.wait(0.5)
        enterCount(f, n, strong ? 0 : hairs)
      },
      fail: (f, n) => f.tap(n.okBtn),
    },
    (l, n) => new Wind(l, n, { hairs, strong }).start(),
  )

type Nodes = Record<'fan' | 'wind' | 'red' | 'green' | 'mermaidNode1' | 'mermaidNode2' | 'wig' | 'words' | 'razor', Node> & {
  hairs: Node[]
  resultLabel: Node
}

class Wind {
  /** How hard it has blown: 0 not yet, 1, or 2. */
  private strength = 0
  private isFlying = false

  constructor(
    private l: OptionFlag,
    private n: Nodes,
    private rules: Required<Pick<Windy, 'hairs' | 'strong'>>,
  ) {}

  start() {
    const { l, n } = this
    // No number is right before the wind has blown its strongest.
    l.counter(n.resultLabel, Number.NaN)
    l.drag(n.razor, { drop: () => l.goHome(n.razor) })
    n.razor.on('up', l.video(n.razor))
    leadsTo(l, n.mermaidNode1, n.red)
    onAnyGesture(l, n.red, () => this.blowWigOff())
    onAnyGesture(l, n.green, () => this.blowHairsOff())
    onAnyGesture(l, n.fan, () => this.blowHarder())
    l.onRight = () => l.after(this.isFlying ? 0.3 : 0, () => this.laugh())
  }

  private blowHarder() {
    if (this.strength === 0) this.blowWigOff()
    else if (this.rules.strong) this.blowHairsOff()
  }

  private blowWigOff() {
    const { l, n, rules } = this
    if (this.strength > 0) return
    this.blow(1, rules.strong ? Number.NaN : rules.hairs)
    l.after(0.2, () => {
      l.swap(n.mermaidNode1, n.mermaidNode2)
      wordsOf(n.words).text = '我的头发！'
      for (const node of [n.wig, ...n.hairs]) node.active = true
      flyAway(n.wig)
    })
  }

  private blowHairsOff() {
    const { l, n } = this
    if (this.strength === 0) wiggle(n.red)
    if (this.strength !== 1) return
    this.blow(2, 0)
    l.after(0.2, () => {
      wordsOf(n.words).text = '别吹啦！'
      n.hairs.forEach(flyAway)
    })
  }

  /** `answer`: how many hairs are left then. */
  private blow(strength: number, answer: number) {
    const { l, n } = this
    this.strength = strength
    l.counter(n.resultLabel, answer)
    l.clickMusic()
    l.sound('wind')
    n.fan.frame(1)
    n.wind.active = true
    n.fan.stop()
    n.fan.scale = 1
    n.fan.run(forever(l.pulse(strength === 2 ? 1.1 : 1.05)))
    this.isFlying = true
    l.after(0.4, () => {
      this.isFlying = false
    })
  }

  private laugh() {
    const { l, n, rules } = this
    n.mermaidNode2.frame(1)
    wordsOf(n.words).text = rules.strong ? '凉快多了……' : '你居然真数了！'
    l.sound('laughGirls')
    l.playRightAction(l.root, v(-85, 75))
  }
}

function flyAway(node: Node) {
  const seconds = 0.2 + node.width / 500
  node.run(par(moveBy(500, 20, seconds), turnBy(300, seconds)), hide)
}
