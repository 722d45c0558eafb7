// @ts-nocheck: it takes away what types say is there.
/**
 * Simulates a host without a page: a worker in which the game finds nothing but JavaScript as phones of 2018 knew it, timers,
 * a console and `wx`.
 */
;(() => {
  const { createImageBitmap, fetch, FontFace, fonts, importScripts, OffscreenCanvas, postMessage } = self
  const load = importScripts.bind(self)
  const ask = fetch.bind(self)
  const tell = postMessage.bind(self)

  const saved = new Map()
  /** The game's listeners, by the host's function with which they were added. */
  const ears = {}
  const requests = []
  let pictures = 0
  let visible
  let graphics
  let sound = 'none'

  self.addEventListener('unhandledrejection', ({ reason }) => console.error(reason?.stack ?? reason))
  self.addEventListener('message', async ({ data: { start, word, payload, question } }) => {
    if (start) await run(start)
    if (word) for (const hear of ears[word] ?? []) hear(payload)
    if (question)
      tell({ saved: recordOf(saved), pictures, sound, requests, colour: graphics && colour(question), lacking: lacking() })
  })

  const recordOf = Object.fromEntries
  /** Functions that phones of 2018 do not know, by their owners: the worker removes them. */
  const later = [
    [Array.prototype, 'at flat flatMap findLast findLastIndex toReversed toSorted toSpliced with'],
    [String.prototype, 'at trimStart trimEnd matchAll replaceAll isWellFormed toWellFormed'],
    [Object, 'fromEntries hasOwn groupBy'],
    [Promise, 'allSettled any withResolvers try'],
  ].flatMap(([owner, names]) => names.split(' ').map(name => [owner, name]))
  /** Removed functions for which the game has no polyfill, written as calls. */
  const lacking = () => later.filter(([owner, name]) => !(name in owner)).map(([owner, name]) => `${owner.name ?? ''}.${name}(`)

  async function run({ screen, size, language }) {
    visible = screen
    const fontFile = await (await ask('/mini/art/kuaile.ttf')).arrayBuffer()
    self.wx = host(size, fontFile)
    const left = takeAway(new Set([...language, ...OWN]))
    if (left.length > 0) throw new Error(`Still there: ${left}`)
    for (const [owner, name] of later) delete owner[name]
    load('/mini/game.js')
  }

  /** Globals that are not removed. The last two are constants, which cannot be deleted. */
  const OWN = [
    'wx',
    'console',
    'setTimeout',
    'clearTimeout',
    'setInterval',
    'clearInterval',
    'requestAnimationFrame',
    'constructor',
    'TEMPORARY',
    'PERSISTENT',
  ]

  /** Deletes all globals of the worker but those in `kept`; returns the ones that cannot be deleted. */
  function takeAway(kept) {
    // As on hosts, frames also run while the game is hidden, and the time that they pass (here 0) is of no use.
    self.requestAnimationFrame = call => setTimeout(() => call(0), 16)
    const left = []
    for (let owner = self; owner !== Object.prototype; owner = Object.getPrototypeOf(owner))
      for (const name of Object.getOwnPropertyNames(owner)) if (!kept.has(name) && !delete owner[name]) left.push(name)
    return left
  }

  /** Simulates a host's own image, which only the host's WebGL accepts: `watch` puts a real one in its place. */
  class Picture {
    set src(address) {
      requests.push(address)
      this.load(address).then(
        () => this.onload(),
        () => this.onerror(),
      )
    }

    async load(address) {
      const file = await (await ask(local(address))).blob()
      this.plain = await createImageBitmap(file, { premultiplyAlpha: 'none' })
      this.multiplied = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' })
      Object.assign(this, { width: this.plain.width, height: this.plain.height })
    }
  }

  const local = address => address.replace('https://media.test/', '/media/')

  function canvasOf(canvas) {
    const open = canvas.getContext.bind(canvas)
    canvas.getContext = (kind, options) => {
      const context = open(kind, { ...options, preserveDrawingBuffer: true })
      if (kind.startsWith('webgl') && context) watch(context)
      if (canvas === visible) graphics = context
      return context
    }
    return canvas
  }

  /** The colour that the player sees at a point, given in shares of the screen from its lower left corner. */
  function colour([x, y]) {
    const { drawingBufferWidth: width, drawingBufferHeight: height } = graphics
    const pixel = new Uint8Array(4)
    const before = graphics.getParameter(graphics.FRAMEBUFFER_BINDING)
    graphics.bindFramebuffer(graphics.FRAMEBUFFER, null)
    graphics.readPixels(x * width, y * height, 1, 1, graphics.RGBA, graphics.UNSIGNED_BYTE, pixel)
    graphics.bindFramebuffer(graphics.FRAMEBUFFER, before)
    return [...pixel.subarray(0, 3)]
  }

  function watch(gl) {
    let multiplies = false
    const around = (name, change) => {
      const call = gl[name].bind(gl)
      gl[name] = (...args) => call(...change(args))
    }
    const imageOf = picture => (multiplies ? picture.multiplied : picture.plain)
    const bare = args => args.map(arg => (arg instanceof Picture ? imageOf(arg) : arg))
    around('texImage2D', bare)
    around('texSubImage2D', bare)
    around('pixelStorei', args => {
      if (args[0] === gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL) multiplies = args[1]
      return args
    })
    around('drawElements', args => {
      pictures++
      return args
    })
  }

  /** A stub of Web Audio: plays nothing, but tells whether it would. */
  function soundBoard() {
    const param = { setValueAtTime() {}, linearRampToValueAtTime() {}, setTargetAtTime() {}, cancelScheduledValues() {} }
    const joint = { connect: next => next, disconnect() {} }
    const board = {
      state: 'suspended',
      currentTime: 0,
      createGain: () => ({ ...joint, gain: param }),
      createBufferSource: () => ({ ...joint, start() {}, stop() {} }),
      decodeAudioData: (data, done, fail) => (data.byteLength > 100 ? done({ duration: 1 }) : fail(new Error('No clip'))),
      resume: () => change('running'),
      suspend: () => change('suspended'),
    }
    const change = state => {
      sound = board.state = state
      board.onstatechange?.()
    }
    return board
  }

  function host(size, fontFile) {
    let canvases = 0
    const listeners = ['onTouchStart', 'onTouchMove', 'onTouchEnd', 'onTouchCancel', 'onShow', 'onHide']
    return {
      ...Object.fromEntries(listeners.map(word => [word, hear => void (ears[word] ??= []).push(hear)])),
      getSystemInfoSync: () => size,
      createCanvas: () => canvasOf(canvases++ === 0 ? visible : new OffscreenCanvas(1, 1)),
      createImage: () => new Picture(),
      loadFont(file) {
        if (file !== 'art/kuaile.ttf') return null
        fonts.add(new FontFace('Host Font', fontFile))
        return 'Host Font'
      },
      request({ url, method, data, success, fail, complete }) {
        requests.push(url)
        ask(local(url), { method, body: data })
          .then(async answer => success({ statusCode: answer.status, data: await answer.arrayBuffer() }), fail)
          .finally(complete)
      },
      getStorageSync: key => saved.get(key) ?? '',
      setStorageSync: (key, text) => void saved.set(key, text),
      removeStorageSync: key => void saved.delete(key),
      createWebAudioContext: soundBoard,
    }
  }
})()
