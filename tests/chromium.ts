/** The browser of the tests; it draws without a graphics card. */
import { chromium } from 'playwright-core'
import { findChromium } from '../tools/setup.js'

export const launch = () =>
  chromium.launch({
    executablePath: findChromium(),
    args: ['--no-sandbox', '--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  })
