/** Starts the game on hosts that have no page: what they have stands in its place before anything else is loaded. */
import './engine/olderLanguage.ts'
import { hostPage } from './channels/wechat/page.ts'
import { usePage } from './engine/page.ts'

usePage(hostPage())
void import('./engine/draw/withoutPage.ts').then(() => import('./main.ts'))
