/** A new pupil or teacher steps forward: won already, or to be won with rewarded videos. */
import { buttons } from '../art/palette.ts'
import { button, setLabel } from '../art/ui/index.ts'
import type { NodesOf } from '../engine/index.ts'
import { statsCtl } from '../framework/index.ts'
import { view } from '../shell/view.ts'
import {
  artOfNext,
  type CharacterKind,
  characterScene,
  characters,
  OFFER_Y,
  offerButton,
  showCharacter,
  tellProgress,
} from './characters.ts'
import { offerDialog } from './offerDialog.ts'
import { videoButton } from './videoButton.ts'

const offerScene = {
  btnVideo: videoButton('', 0, OFFER_Y, offerButton),
  btnOk: button('领取奖励', 0, OFFER_Y, offerButton),
  btnCongratulation: button('恭喜获得', 0, OFFER_Y, offerButton),
}

const scenes = {
  student: characterScene(characters.student.title, buttons.go, offerScene),
  teacher: characterScene(characters.teacher.title, buttons.ribbon, offerScene),
}
type Nodes = NodesOf<(typeof scenes)[CharacterKind]>

interface Offer {
  id: number
  /** A chapter offers the character for one video. */
  isByChapter: boolean
  /** He was just won, on another screen. */
  isWon: boolean
}

function showOffer(kind: CharacterKind, n: Nodes, { id, isByChapter, isWon }: Offer) {
  const isOwned = characters[kind].isOwned(id)
  n.btnVideo.active = !isOwned
  n.btnOk.active = isOwned && !isWon
  n.btnCongratulation.active = isOwned && isWon
  if (!isOwned) showPrice(kind, n, { id, isByChapter })
  else if (isWon) n.lbDes.text = ''
}

function showPrice(kind: CharacterKind, n: Nodes, { id, isByChapter }: Omit<Offer, 'isWon'>) {
  const { progress, table, greeting, reminder, claimLabel } = characters[kind]
  const videos = progress(id)?.unlockNum
  const count = videos === undefined ? '领取 0' : claimLabel + videos
  n.lbDes.text = videos === undefined || isByChapter ? greeting : reminder
  setLabel(n.btnVideo, isByChapter ? '马上解锁' : `${count}/${table.get(id)!.unlockNum}`)
}

const popupOf = (kind: CharacterKind) =>
  view(`main_${kind === 'student' ? 'getStudentView' : 'getTeacherView'}`, scenes[kind], (v, n) => {
    const { isOwned, table, give, addVideo, call } = characters[kind]
    let offer: Offer = { id: -1, isByChapter: false, isWon: false }
    const { video, btnClick_close, cheer } = offerDialog(v, n)
    for (const node of [n.btnOk, n.btnCongratulation]) v.click(node, btnClick_close)

    v.click(n.btnVideo, function btnClick_video() {
      const { id, isByChapter } = offer
      // The player may have won this character in another browser tab.
      if (isOwned(id)) return showOffer(kind, n, offer)
      video.watch(
        () => {
          if (isByChapter) give(id)
          else addVideo(id, 1)
          tellProgress(v, kind, id)
        },
        () => {
          if (!isOwned(offer.id)) return showOffer(kind, n, offer)
          n.lbDes.text = ''
          cheer(n.figure)
        },
      )
      statsCtl.sendMsg('rewarde_btn035')
    })

    return {
      /** `isByChapter`: a chapter offers the character for one video. `isWon`: he was just won, on another screen. */
      initData(id, isByChapter = false, isWon = false) {
        const row = table.get(id)
        if (!row) return
        offer = { id, isByChapter, isWon }
        n.lbName.text = `${row.name} ${call}`
        showCharacter(kind, id, n)
        showOffer(kind, n, offer)
      },
    }
  })

export function newCharacter(kind: CharacterKind) {
  const popup = popupOf(kind)
  return {
    ...popup,
    /** Read at each opening, so that nobody is presented on an empty panel. */
    get art() {
      return [...popup.art, ...artOfNext(kind)]
    },
  }
}
