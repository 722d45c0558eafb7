/** A small hero shoots at a large monster, in vain until the player finds the trick that makes the shots large. */
import { person, pic } from '../../../art/scene.ts'
import { call, fadeOut, moveTo, type Node, scaleTo } from '../../../engine/index.ts'
import { OptionFlag } from '../presets/optionFlag.ts'
import { place } from '../scene/places.ts'
import { bubble } from '../scene/speech.ts'
import { pushButton, wordsOf } from '../scene/tiles.ts'

const boss = { x: 185, y: -105, size: 310 }
/** Where the hero's gun shoots, as a share of his picture from its middle. */
const MUZZLE = { x: 0.6, y: -0.15 }

/** `taunt`: what the monster says, which is also the clue. */
export const bossScene = (taunt: string, pose: 'cheer' | 'hips' = 'cheer') => ({
  arena: place('arena'),
  boss: pic('monster-green', boss.x, boss.y, boss.size),
  brokenBoss: pic('monster-green-beaten', boss.x, boss.y, boss.size, { hidden: true }),
  hero: person('xiaoming', { pose: 'point', hold: 'ray-gun', clothes: 'hero' }, -215, -130, 230, {
    frames: [{ pose, face: 'laugh', hold: 'nothing' }],
  }),
  bullerPrefab: pic('energy-ball', 0, 0, 70, { hidden: true }),
  boom: pic('burst', boss.x, boss.y, 330, { hidden: true, scale: 0.3 }),
  taunt: bubble(taunt, 165, 115, { by: 'boss' }),
  shootBtn: pushButton('发射', 0, -375),
})

type Fighters = { [name in keyof ReturnType<typeof bossScene>]: Node }

export class BossFight extends OptionFlag {
  override rightPause = 1
  /** The player has found the trick: shots are large now, and the next one wins. */
  isBig = false
  private n!: Fighters

  prepare(n: Fighters) {
    this.n = n
    this.tap(n.shootBtn, () => this.shoot())
  }

  shoot() {
    const { bullerPrefab, hero, boss } = this.n
    const isBig = this.isBig
    const bullet = bullerPrefab.copy()
    this.clickMusic()
    this.sound('bullet')
    this.root.add(bullet)
    bullet.active = true
    bullet.scale = isBig ? 2 : 1
    bullet.pos = this.root.fromWorld(hero.toWorld({ x: hero.width * MUZZLE.x, y: hero.height * MUZZLE.y }))
    const land = call(() => {
      bullet.remove()
      if (isBig && !this.isEnd) this.win()
    })
    bullet.run(moveTo(boss.x, boss.y - boss.height / 4, 0.5), land)
  }

  win() {
    const { boom, boss, brokenBoss, hero, taunt } = this.n
    this.isEnd = true
    boom.pos = brokenBoss.pos = boss.pos
    boom.active = true
    this.sound('Explosion')
    const beaten = call(() => {
      this.swap(boss, brokenBoss)
      hero.frame(1)
      taunt.x = Math.sign(boss.x) * Math.abs(taunt.x)
      wordsOf(taunt).text = '我认输……'
      this.after(1.5, () => this.playRightAction(this.root, { x: 215, y: -365 }))
    })
    boom.run(scaleTo(1.5, 0.15), beaten, fadeOut(1))
  }
}
