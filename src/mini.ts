/** Starts the game on mini-game hosts, which have no DOM: loads polyfills and the host's adapter before all else. */
import './engine/olderLanguage.ts'
import { hostPage } from './channels/wechat/page.ts'
import { usePage } from './engine/page.ts'

usePage(hostPage())
void import('./engine/draw/withoutPage.ts').then(() => import('./main.ts'))
