/** What a rewarded video hands over in several popups. */
import { GameData, MyConstans } from '../data/index.ts'
import { common, gameEvents } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'

const game = GameData.GetInstance()
const { msg } = MyConstans

export function giveKey(v: baseComponent) {
  game.addKeyCount(1)
  v.showTipsUI('恭喜获得1把钥匙')
  gameEvents.emit(msg.updateAssets)
}

export function giveHearts(v: baseComponent) {
  game.addLoveCount(20)
  v.showTipsUI('恭喜获得20点爱心')
  gameEvents.emit(msg.updateAssets)
  common.gameScene?.hideFlyLove?.()
}

/** `then` runs with every ending but "nothing happened". */
export function watchVideo(v: baseComponent, watched: () => void, then = () => {}) {
  v.playVideo(code => {
    if (code === 0) watched()
    if (code === -1) v.showTipsUI('暂无广告,敬请期待')
    then()
  })
}
