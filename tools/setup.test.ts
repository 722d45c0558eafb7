import { execFileSync } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

const folder = join(tmpdir(), `browsers-${process.pid}`)

/** Prints a value in a Node of its own, which finds no program on PATH. */
const print = (value: string) =>
  execFileSync(process.execPath, ['--input-type=module', '-e', `console.log(${value})`], {
    cwd: join(import.meta.dirname, '..'),
    env: { PATH: '', PLAYWRIGHT_BROWSERS_PATH: folder },
    encoding: 'utf8',
  }).trim()
const found = () => print("(await import('./tools/setup.js')).findChromium()")

// Who has a Chromium of his own would not notice if this one were not found.
it.skipIf(process.platform === 'win32')(
  'finds the Chromium that Playwright downloads, if it starts',
  ({ onTestFinished, skip }) => {
    onTestFinished(() => rmSync(folder, { recursive: true, force: true }))
    skip(found() !== 'undefined', 'Chrome or Edge is installed here')
    const program = print("(await import('playwright-core')).chromium.executablePath()")
    mkdirSync(dirname(program), { recursive: true })
    writeFileSync(program, '#!/bin/sh\nexit 127', { mode: 0o755 })
    expect(found()).toBe('undefined')
    writeFileSync(program, '#!/bin/sh\nexit 0')
    expect(found()).toBe(program)
  },
)
