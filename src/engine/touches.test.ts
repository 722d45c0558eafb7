import { describe, expect, it, vi } from 'vitest'
import { build, Node, STEP, Stage, spec } from './index.ts'

const box = (name: string, x = 0, y = 0, size = 100) => new Node(name).at(x, y).set({ width: size, height: size })

describe('touches', () => {
  function listening(node: Node, log: string[]) {
    for (const phase of ['start', 'move', 'end', 'cancel'] as const)
      node.on(phase, e => log.push(`${node.name} ${phase} ${e.dx}`))
    return node
  }
  const drag = (s: Stage, finger: number, ...points: [number, number][]) => {
    for (const [i, [x, y]] of points.entries()) s.touch(i === 0 ? 'start' : 'move', finger, x + 375, y + 667)
  }
  const lift = (s: Stage, finger: number, x: number, y: number) => {
    s.touch('end', finger, x + 375, y + 667)
    s.step()
  }

  it('are spread over the steps of a frame, and interpolated where no positions were reported', () => {
    const s = new Stage()
    const log: string[] = []
    for (const phase of ['start', 'move', 'end'] as const) s.top.on(phase, e => log.push(`${phase} ${Math.round(e.x)}`))
    let steps = 0
    /** One frame of four steps. `at`: when an event happened, in steps since the frame began. */
    const frame = (...events: (readonly [phase: 'start' | 'move' | 'end', x: number, at: number, finger?: number])[]) => {
      for (const [phase, x, time, finger = 1] of events) s.touch(phase, finger, x, 100, (steps + time) * STEP)
      steps += 4
      return [4, 3, 2, 1].map(left => {
        s.step(left)
        return log.splice(0).join(', ')
      })
    }
    expect(frame(['start', 100, 3])).toEqual(['start 100', '', '', ''])
    expect(frame(['move', 140, 4])).toEqual(['move 110', 'move 120', 'move 130', 'move 140'])
    expect(frame()).toEqual(['', '', '', ''])
    // Where more positions are reported than there are steps, each step gets a reported one, not one computed in between.
    const path = [200, 210, 220, 230, 300, 240, 220, 210]
    const moves = (places: number[], timeOf: (i: number) => number) => places.map((x, i) => ['move', x, timeOf(i)] as const)
    expect(frame(...moves(path, i => (i + 1) / 2))).toEqual(['move 200', 'move 220', 'move 300', 'move 210'])
    // A flick keeps its speed, and a tap its duration.
    expect(frame(['move', 250, 2], ['end', 250, 2])).toEqual(['move 230', 'move 250, end 250', '', ''])
    expect(frame(['start', 50, 1], ['end', 50, 3])).toEqual(['start 50', '', 'end 50', ''])
    frame(['start', 100, 1], ['start', 300, 1, 2])
    expect(frame(['move', 140, 4], ['move', 260, 4, 2])[0]).toBe('move 110, move 290')
    // After a long frame the steps get all that the finger did, even where the clock is too coarse to tell its moves apart.
    const corners = [300, 200, 300, 200, 300, 200, 205, 210]
    const heard = ['move 300, move 200', 'move 300, move 200', 'move 300, move 200', 'move 210']
    for (const timeOf of [(i: number) => i - 4, () => 4]) expect(frame(...moves(corners, timeOf))).toEqual(heard)
    // A mouse that reports every millisecond, with times rounded to milliseconds, still gives one move in each step.
    const places = Array.from({ length: 64 }, (_, i) => 211 + i)
    const everyMillisecond = moves(places, i => Math.floor(i * 0.98) * (0.001 / STEP))
    expect(frame(...everyMillisecond).map(words => words.split(', ').length)).toEqual([1, 1, 1, 1])
    // Where the clock goes back a tap still begins before it ends.
    s.touch('cancel', 1, 0, 0)
    s.step()
    log.length = 0
    expect(frame(['start', 50, 2], ['move', 300, 1, 2], ['end', 50, 1]).join(', ')).toContain('start 50, end 50')
  })

  it('are dropped while the clock is frozen, and cancelled when the game is hidden', () => {
    const s = new Stage()
    const log: string[] = []
    listening(s.top.add(box('hand')), log)
    const button = s.top.add(box('video', 200))
    let goOn = () => {}
    button.button = {
      call() {
        log.push('video')
        goOn = s.freeze()
      },
    }
    const tap = (finger: number, time: number) => {
      s.touch('start', finger, 575, 667, time * STEP)
      s.touch('end', finger, 575, 667, (time + 1) * STEP)
    }
    // The first tap freezes the clock: further taps of the same frame, and those while it is frozen, are dropped.
    for (const finger of [1, 2, 3]) tap(finger, 3 * finger)
    for (const left of [4, 3, 2, 1]) s.step(left)
    tap(4, 60)
    goOn()
    s.skip(1)
    drag(s, 5, [0, 0])
    s.step()
    s.cancelTouches()
    s.step()
    expect(log).toEqual(['video', 'hand start 0', 'hand cancel 0'])
    expect(s.isDown(5)).toBe(false)
  })

  it('of a finger that has been silent for too long are cancelled, while the others go on', () => {
    const s = new Stage()
    const clock = vi.spyOn(performance, 'now')
    const passed = (seconds: number) => clock.mockReturnValue(seconds * 1000)
    passed(0)
    for (const finger of [1, 2]) drag(s, finger, [0, 0])
    s.step()
    for (const seconds of [6, 12]) {
      passed(seconds)
      s.touch('move', 2, 375 + seconds, 667)
      s.cancelTouches(10)
      s.step()
      expect([s.isDown(1), s.isDown(2)]).toEqual([seconds < 10, true])
    }
    clock.mockRestore()
  })

  it('stay on their node when the stage is resized before they are delivered', () => {
    const s = new Stage()
    const log: string[] = []
    listening(s.top.add(box('cup')), log)
    drag(s, 1, [0, 0])
    s.step()
    const goOn = s.freeze()
    s.touch('end', 1, 375, 667)
    expect(s.isTouched).toBe(false)
    expect(s.hasPendingTouches).toBe(true)
    s.resize(1667)
    goOn()
    s.step()
    expect(log).toEqual(['cup start 0', 'cup end 0'])
    expect(s.hasPendingTouches).toBe(false)
  })

  it('belong to the topmost listener, wherever the finger moves, and bubble up to its parents', () => {
    const s = new Stage()
    const log: string[] = []
    const under = listening(s.top.add(box('under')), log)
    const top = s.top.add(box('top', 20, 0))
    top.opacity = 0
    listening(top, log)
    s.top.add(box('deaf'))
    s.top.on('up', () => log.push('root'))
    drag(s, 1, [0, 0], [5, 0], [400, 0])
    s.step()
    lift(s, 1, 400, 0)
    expect(log).toEqual(['top start 0', 'top move 400', 'top cancel 0', 'root'])
    top.visible = false
    drag(s, 1, [0, 0])
    lift(s, 1, 1, 0)
    expect(log.slice(4)).toEqual(['under start 0', 'under end 1', 'root'])
    expect(under.activeInTree).toBe(true)
  })

  it('just beside a node still hit it, unless they hit another one', () => {
    const s = new Stage()
    const log: string[] = []
    s.top.script = {}
    s.top.blocks = true
    const thing = (name: string, x: number) => {
      const node = listening(s.top.add(box(name, x)), log)
      node.show({ kind: 'shapes', shapes: [] })
    }
    thing('left', 0)
    thing('right', 105)
    for (const x of [-58, -70, 48]) {
      drag(s, 1, [x, 0])
      lift(s, 1, x, 0)
    }
    expect(log).toEqual(['left start 0', 'left end 0', 'left start 0', 'left end 0'])
  })

  it('at the transparent corner of a picture hit the picture seen there, but not a backdrop', () => {
    const s = new Stage()
    const log: string[] = []
    const thing = (name: string, x: number, size: number) => {
      const node = listening(s.top.add(Object.assign(box(name, x), { width: size, height: size })), log)
      node.show({ kind: 'picture', art: name })
    }
    thing('wall', 0, 600)
    thing('plate', 120, 200)
    thing('ball', 0, 200)
    for (const [x, y] of [
      [0, 0],
      [90, 80],
      [-90, 80],
    ] as const) {
      drag(s, 1, [x, y])
      lift(s, 1, x, y)
    }
    expect(log.filter(line => line.includes('start'))).toEqual(['ball start 0', 'plate start 0', 'ball start 0'])
  })

  it("at the transparent corner of a popup's picture never hit what lies under the popup", () => {
    const s = new Stage()
    const log: string[] = []
    const [screen, popup] = ['screen', 'popup'].map(name => s.top.add(Object.assign(new Node(name), { script: {} })))
    for (const [view, x] of [
      [screen!, 60],
      [popup!, 0],
    ] as const)
      listening(view.add(box(view.name, x, 0, 200)), log).show({ kind: 'picture', art: view.name })
    drag(s, 1, [90, 80])
    lift(s, 1, 90, 80)
    expect(log[0]).toBe('popup start 0')
  })

  it('reach the listeners of a button before its click, never its parents, and do not click a locked one', () => {
    const s = new Stage()
    const log: string[] = []
    s.top.on('end', () => log.push('root'))
    s.top.script = { onBtn: (_: unknown, code: string) => log.push(`click ${code}`) }
    const { button } = build({ button: spec(null, 0, 0, [100, 100], { button: ['onBtn', '7'] }) }, s.top)
    button.on('end', () => log.push('own'))
    const tap = () => {
      drag(s, 1, [0, 0])
      lift(s, 1, 0, 0)
    }
    tap()
    button.button!.locked = true
    tap()
    expect(log).toEqual(['own', 'click 7', 'own'])
  })

  it('can be captured, let through, stopped and claimed', () => {
    const s = new Stage()
    const log: string[] = []
    const list = s.top.add(box('list', 0, 0, 400))
    const row = listening(list.add(box('row')), log)
    const veil = s.top.add(box('veil'))
    veil.on('end', () => log.push('veil'), 'through')
    list.on('move', e => Math.abs(e.x - e.startX) > 20 && e.claim(list), 'capture')
    list.on('end', () => log.push('list end'))
    drag(s, 1, [0, 0], [10, 0])
    s.step()
    s.touch('move', 1, 435, 667)
    lift(s, 1, 70, 0)
    expect(log).toEqual(['row start 0', 'row move 10', 'row cancel 50', 'list end'])
    log.length = 0
    row.on('end', e => e.stop())
    drag(s, 1, [0, 0])
    lift(s, 1, 0, 0)
    expect(log).toEqual(['row start 0', 'row end 0', 'veil'])
  })

  it('tell the largest distance from their start, by which a capturing listener can release the button', () => {
    const s = new Stage()
    const clicks: number[] = []
    s.top.on('move', e => e.maxDistance > 15 && e.unpress(), 'capture')
    const button = s.top.add(box('button'))
    button.button = { call: e => void clicks.push(e.maxDistance) }
    for (const distance of [10, 20]) {
      drag(s, 1, [0, 0])
      s.step()
      s.touch('move', 1, 375 + distance, 667)
      s.step()
      expect(button.isPressed).toBe(distance === 10)
      lift(s, 1, 0, 0)
    }
    expect(clicks).toEqual([10])
  })

  it('end for a node that is hidden, and reach several nodes at once', () => {
    const s = new Stage()
    const log: string[] = []
    const a = listening(s.top.add(box('a', -200)), log)
    const b = listening(s.top.add(box('b', 200)), log)
    b.on('start', e => log.push(`${e.all.length} fingers`))
    drag(s, 1, [-200, 0])
    drag(s, 2, [200, 0])
    s.step()
    a.active = false
    s.touch('move', 1, 0, 0)
    lift(s, 1, -200, 0)
    lift(s, 2, 200, 0)
    expect(log).toEqual(['a start 0', 'b start 0', '2 fingers', 'b end 0'])
    expect(s.isDown(1)).toBe(false)
  })
})
