/** Starts the game on mini-game hosts, which have no DOM: loads polyfills and the host's adapter before all else. */
import './engine/polyfills/language.ts'
import { hostEnvironment } from './channels/wechat/environment.ts'
import { useEnvironment } from './engine/environment.ts'

useEnvironment(hostEnvironment())
void import('./engine/draw/withoutPage.ts').then(() => import('./main.ts'))
