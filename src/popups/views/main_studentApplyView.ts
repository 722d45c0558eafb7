/** An exchange offer: a teacher or a pupil, for medals or for rewarded videos, which are counted for this offer only. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { group, pic, text } from '../../art/scene.ts'
import { button, setLabel } from '../../art/ui/index.ts'
import { Cfg, GameData, MyConstans, offerUnlock, pay, StudentData, TeacherData } from '../../data/index.ts'
import type { StudentApplyCfg } from '../../data/tables/applications.ts'
import type { NodesOf } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { view } from '../../shell/view.ts'
import { type CharacterKind, characterScene, characters, OFFER_Y, offerButton, showCharacter } from '../characters.ts'
import { offerDialog } from '../offerDialog.ts'
import { videoButton } from '../videoButton.ts'
import { tellVideosLeft } from '../videoReward.ts'

const { msg } = MyConstans
const game = GameData.GetInstance()
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()

/** Videos for an exchange offer are counted apart from those of the popups for new pupils and teachers. */
const offers = {
  teacher: {
    title: '班主任',
    won: '老师',
    progress: teachers.getWaitGetTeacherSkinById,
    add: teachers.addWaitGetTeacherSkinById,
  },
  student: {
    title: '新同学',
    won: ' 学生',
    progress: students.getWaitGetStudentApplyById,
    add: students.addWaitGetApplyStudentInfoById,
  },
}

const scene = characterScene('新同学', buttons.go, {
  btnVideo: videoButton('', 0, OFFER_Y, offerButton),
  btnOk: button('领取奖励', 0, OFFER_Y, offerButton),
  btnMedal: button('', 0, OFFER_Y, { ...offerButton, colour: 'hint', size: 40 }),
  medalDescribeNode: group(0, -146, {
    children: {
      lbMedalDescribe: text('', -22, 0, 34, { colour: SOFT_INK, outlineWidth: 0 }),
      '#medal': pic('sports-medal', 92, 2, 52),
    },
  }),
})
type Nodes = NodesOf<typeof scene>

interface Offer {
  kind: CharacterKind
  id: number
  /** In medals or in videos. */
  price: number
  isForMedals: boolean
}

const isOwned = ({ kind, id }: Offer) => characters[kind].isOwned(id)
const videosSeen = ({ kind, id }: Offer) => offers[kind].progress(id)?.unlockNum ?? 0

function showOffer(n: Nodes, offer: Offer) {
  const { kind, price, isForMedals } = offer
  n.btnOk.active = isOwned(offer)
  n.btnMedal.active = n.medalDescribeNode.active = !isOwned(offer) && isForMedals
  n.btnVideo.active = !isOwned(offer) && !isForMedals
  n.lbDes.text = kind === 'teacher' && n.btnVideo.active ? '机不可失，时不再来！' : ''
  setLabel(n.btnMedal, `兑换 ${game.getMedalCount()}/${price}`)
  n.lbMedalDescribe.text = `使用${price}个`
  setLabel(n.btnVideo, `领取${videosSeen(offer)}/${price}`)
}

function congratulate(v: baseComponent, { kind, id }: Offer, call: string) {
  v.showTipsUI(`恭喜获得${characters[kind].table.get(id)!.name}${call}`)
}

/** Counts a video for the offer; the last one brings the character, and a teacher takes over at once. */
function addVideo(offer: Offer) {
  const { kind, id, price } = offer
  offers[kind].add(id, 1)
  if (videosSeen(offer) < price) return
  characters[kind].give(id)
  if (kind !== 'teacher') return
  teachers.setCurTeacherInfo(id, Cfg.Teacher.get(id)?.lv)
  gameEvents.emit(msg.changeUseTeacher, id)
}

function videoEvent({ kind, id }: Offer) {
  if (kind === 'teacher') return 'rewarde_btn030'
  return id === 9 ? 'rewarde_btn029' : 'rewarde_btn028'
}

class ExchangeDialog {
  private offer: Offer = { kind: 'student', id: -1, price: 0, isForMedals: false }
  private dialog

  constructor(
    private v: baseComponent,
    private n: Nodes,
  ) {
    this.dialog = offerDialog(v, n)
    v.click(n.btnOk, this.dialog.btnClick_close)
    v.click(n.btnMedal, () => this.btnClick_medal())
    v.click(n.btnVideo, () => this.btnClick_video())
  }

  initData(row: StudentApplyCfg) {
    const { n } = this
    const kind = row.kind === 1 ? 'teacher' : 'student'
    const offer = { kind, id: row.kindId, price: row.unlockNum, isForMedals: row.unlockKind === offerUnlock.medals } as const
    this.offer = offer
    setLabel(n.ribbon, offers[kind].title)
    n.lbName.text = `${characters[kind].table.get(offer.id)!.name} ${characters[kind].call}`
    showCharacter(kind, offer.id, n)
    showOffer(n, offer)
  }

  private btnClick_medal() {
    const { v, n, offer } = this
    const { give, call } = characters[offer.kind]
    // The player may have bought this character in another browser tab.
    if (isOwned(offer)) return showOffer(n, offer)
    if (!pay({ medals: offer.price })) return v.showTipsUI('奖章不足，可通过教室上课获得')
    give(offer.id)
    congratulate(v, offer, call)
    this.celebrate()
  }

  private btnClick_video() {
    const { v, n, offer } = this
    if (isOwned(offer)) return showOffer(n, offer)
    statsCtl.sendMsg(videoEvent(offer))
    this.dialog.video.watch(
      () => {
        addVideo(offer)
        if (isOwned(offer)) congratulate(v, offer, offers[offer.kind].won)
        else tellVideosLeft(v, offer.price - videosSeen(offer))
      },
      // By now, the dialog may show another offer.
      () => (isOwned(this.offer) ? this.celebrate() : showOffer(n, this.offer)),
    )
  }

  private celebrate() {
    const { n } = this
    n.btnMedal.active = n.medalDescribeNode.active = false
    n.lbDes.text = ''
    this.dialog.cheer(n.figure)
  }
}

export default view('main_studentApplyView', scene, (v, n) => {
  const dialog = new ExchangeDialog(v, n)
  return {
    initData(id) {
      const row = Cfg.StudentApply.get(id)
      if (row) dialog.initData(row)
    },
  }
})
