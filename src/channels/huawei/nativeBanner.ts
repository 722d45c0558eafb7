/** Huawei's banner is a native advertisement: text and a picture, which the game draws into a card at the banner's place. */
import { environment } from '../../engine/environment.ts'
import { anyOf, type Node, pictures } from '../../engine/index.ts'
import { makeRoom, overNode } from '../core/bannerPlaces.ts'
import { createAd, type Huawei, type NativeAd } from './runtime.ts'

interface Item {
  adId: unknown
  title: string
  button: string
  picture?: string
}

/** The most characters that fit on the card. */
const MAX_TITLE = 20
const MAX_BUTTON = 8

export class NativeBanner {
  private ad?: NativeAd
  /** The node where the banner is to show; undefined while it is hidden. */
  private node?: Node
  private clear = () => {}

  constructor(private host: Huawei | undefined) {}

  async show(adUnitId: string, node: Node) {
    this.node = node
    try {
      this.ad ??= await this.make(adUnitId)
      await this.ad?.load?.()
    } catch (error) {
      console.info('[HuaWeiAdCtrler] native banner', error)
    }
  }

  hide() {
    this.node = undefined
    this.clear()
  }

  private async make(adUnitId: string) {
    const ad = await createAd(
      callbacks => this.host?.createNativeAd?.({ adUnitId, ...callbacks }),
      'loadNativeAd loadNativeAd fail: ',
    )
    ad?.onLoad?.(result => {
      const item = readItem(result?.adList?.[0])
      if (this.node && item) this.draw(ad, item, this.node)
    })
    ad?.onError?.(() => {})
    return ad
  }

  private draw(ad: NativeAd, { adId, title, button, picture }: Item, node: Node) {
    this.clear()
    const card = node.child('Node NativeBanner')
    if (!card) {
      console.info('缺少载体')
      return
    }
    const sprite = card.child('Sprite')
    const close = card.child('Close')
    const reportShow = () => ad.reportAdShow?.({ adId })
    const click = () => {
      ad.reportAdClick?.({ adId })
      this.hide()
    }
    const dismiss = () => this.hide()
    const stopWatching = environment.watchPresence(isThere => {
      if (isThere) reportShow()
    })
    const removePicture = sprite && picture ? showWhole(sprite, picture) : () => {}
    this.clear = () => {
      this.clear = () => {}
      stopWatching()
      removePicture()
      card.off('start', click)
      close?.off('start', dismiss)
      card.active = false
      makeRoom()
    }
    Object.assign(card.child('Title') ?? {}, { text: title })
    Object.assign(card.child('Button') ?? {}, { text: `<u>${button}</u>` })
    card.on('start', click)
    close?.on('start', dismiss)
    card.active = true
    makeRoom(overNode(node)())
    reportShow()
  }
}

const short = (text: string, maxLength: number) => (text.length > maxLength ? `${text.slice(0, maxLength - 1)}…` : text)

/** Reads an advertisement from the host: removes markup from the button's text, and accepts only web addresses as pictures. */
function readItem(given: unknown): Item | undefined {
  if (typeof given !== 'object' || given === null) return undefined
  const { adId, title, clickBtnTxt, imgUrlList } = given as Record<string, unknown>
  const addresses = Array.isArray(imgUrlList) ? imgUrlList.filter(one => /^https?:\/\//.test(String(one))) : []
  return {
    adId,
    title: short(String(title ?? ''), MAX_TITLE),
    button: short(String(clickBtnTxt || '下载').replace(/<[^>]*>|[<>]/g, ''), MAX_BUTTON),
    picture: addresses.length > 0 ? String(anyOf(addresses)) : undefined,
  }
}

/** Shows a picture of any proportions as large as it fits into the node. Returns a function that removes it. */
function showWhole(node: Node, art: string) {
  let isWanted = true
  const item = pictures.use(art)
  void item.ready.then(() => {
    if (!isWanted || item.failed) return
    const { width = node.width, height = node.height } = item.asset as { width?: number; height?: number }
    const scale = Math.min(node.width / width, node.height / height)
    const [frameWidth, frameHeight] = [(width * scale) / node.width, (height * scale) / node.height]
    node.show({ kind: 'picture', art, extent: [(1 - frameWidth) / 2, (1 - frameHeight) / 2, frameWidth, frameHeight] })
  })
  return () => {
    isWanted = false
    pictures.release(art)
    node.show(null)
  }
}
