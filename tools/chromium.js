/** The browser of tests and tools; it draws without a graphics card. */
import { chromium } from 'playwright-core'
import { findChromium } from './setup.js'

export const launchChromium = () =>
  chromium.launch({
    executablePath: findChromium(),
    args: ['--no-sandbox', '--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  })
