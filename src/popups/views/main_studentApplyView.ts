/** An exchange offer: a teacher or a student, for medals or for rewarded videos, which are counted for this offer only. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { group, pic, text } from '../../art/scene.ts'
import { button, setLabel } from '../../art/ui/index.ts'
import { Cfg, GameData, MyConstans, pay, StudentData, TeacherData } from '../../data/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import type { ViewMethods } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { type CharacterKind, characterScene, characters, OFFER_Y, offerButton, showCharacter } from '../newCharacter.ts'
import { offerDialog } from '../offerDialog.ts'
import { videoButton } from '../videoButton.ts'
import { tellVideosLeft } from '../videoReward.ts'

const { msg } = MyConstans
const game = GameData.GetInstance()
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()

/** Videos for an exchange offer are counted apart from those of the popups for new students and teachers. */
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
const MEDALS = 1

export default view(
  'main_studentApplyView',
  characterScene('新同学', buttons.go, {
    btnVideo: videoButton('', 0, OFFER_Y, offerButton),
    btnOk: button('领取奖励', 0, OFFER_Y, offerButton),
    btnMedal: button('', 0, OFFER_Y, { ...offerButton, colour: 'hint', size: 40 }),
    medalDescribeNode: group(0, -146, {
      lbMedalDescribe: text('', -22, 0, 34, { colour: SOFT_INK, outlineWidth: 0 }),
      '#medal': pic('sports-medal', 92, 2, 52),
    }),
  }),
  (v, n) => {
    let kind: CharacterKind = 'student'
    let id = -1
    let price = 0
    let isForMedals = false
    const { video, btnClick_close, cheer } = offerDialog(v, n)
    v.click(n.btnOk, btnClick_close)

    const videosSeen = () => offers[kind].progress(id)?.unlockNum ?? 0
    function showOffer() {
      const isOwned = characters[kind].isOwned(id)
      n.btnOk.active = isOwned
      n.btnMedal.active = n.medalDescribeNode.active = !isOwned && isForMedals
      n.btnVideo.active = !isOwned && !isForMedals
      n.lbDes.text = kind === 'teacher' && n.btnVideo.active ? '机不可失，时不再来！' : ''
      setLabel(n.btnMedal, `兑换 ${game.getMedalCount()}/${price}`)
      n.lbMedalDescribe.text = `使用${price}个`
      setLabel(n.btnVideo, `领取${videosSeen()}/${price}`)
    }

    const congratulate = (won: string) => v.showTipsUI(`恭喜获得${characters[kind].table.get(id)!.name}${won}`)

    function celebrate() {
      n.btnMedal.active = n.medalDescribeNode.active = false
      n.lbDes.text = ''
      cheer(n.figure)
    }

    v.click(n.btnMedal, function btnClick_medal() {
      // The player may have bought this character in another browser tab.
      if (characters[kind].isOwned(id)) return showOffer()
      if (!pay({ medals: price })) {
        v.showTipsUI('奖章不足，可通过教室上课获得')
        return
      }
      characters[kind].give(id)
      congratulate(characters[kind].call)
      celebrate()
    })

    v.click(n.btnVideo, function btnClick_video() {
      if (characters[kind].isOwned(id)) return showOffer()
      statsCtl.sendMsg(kind === 'teacher' ? 'rewarde_btn030' : id === 9 ? 'rewarde_btn029' : 'rewarde_btn028')
      video.watch(
        () => {
          offers[kind].add(id, 1)
          if (videosSeen() >= price) {
            characters[kind].give(id)
            if (kind === 'teacher') {
              teachers.setCurTeacherInfo(id, Cfg.Teacher.get(id)?.lv)
              gameEvents.emit(msg.changeUseTeacher, id)
            }
          }
          if (characters[kind].isOwned(id)) congratulate(offers[kind].won)
          else tellVideosLeft(v, price - videosSeen())
        },
        () => (characters[kind].isOwned(id) ? celebrate() : showOffer()),
      )
    })

    return {
      initData(offer: number) {
        const row = Cfg.StudentApply.get(offer)
        if (!row) return
        kind = row.kind === 1 ? 'teacher' : 'student'
        id = row.kindId
        price = row.unlockNum
        isForMedals = row.unlockKind === MEDALS
        setLabel(n.ribbon, offers[kind].title)
        n.lbName.text = `${characters[kind].table.get(id)!.name} ${characters[kind].call}`
        showCharacter(kind, id, n)
        showOffer()
      },
    } satisfies ViewMethods['main/main_studentApplyView']
  },
)
