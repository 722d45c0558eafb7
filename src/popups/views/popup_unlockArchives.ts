/** The archives of the pupils, or of the teachers: a video opens them for good. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, picture, text } from '../../art/scene.ts'
import { plainButton, setLabel } from '../../art/ui/index.ts'
import { StudentData, TeacherData } from '../../data/index.ts'
import { downloads } from '../../engine/index.ts'
import { statsCtl } from '../../framework/index.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { popup } from '../popup.ts'
import { followVideoIcon, videoButton } from '../videoButton.ts'
import { videoGuard } from '../videoReward.ts'

const { popupArchivesList } = uiPath.uiName
const SIZE = 160

const archives = {
  pupils: {
    title: '学生档案',
    words: '查看所有学生的绝密档案',
    sign: 'card-index-dividers',
    event: 'rewarde_btn046',
    unlock: () => StudentData.GetInstance().setStudentArchives({}),
  },
  teachers: {
    title: '教师档案',
    words: '查看所有教师的绝密档案',
    sign: 'identification-card',
    event: 'rewarde_btn047',
    unlock: () => TeacherData.GetInstance().setTeacherArchives({}),
  },
} as const

const screen = view(
  'popup_unlockArchives',
  frame(
    { title: '学生档案', colour: buttons.hint, height: 600, who: 'doudou', look: { pose: 'think' } },
    {
      spriteIcon: pic('card-index-dividers', 0, 120, SIZE),
      labelDes: text('', 0, 2, 36, { colour: SOFT_INK, outlineWidth: 0 }),
      nodeGet: videoButton('立即查看', 0, -98, { width: 360, height: 112, size: 48 }),
      nodeCancel: plainButton('取 消', 0, -212),
    },
  ),
  (v, n) => {
    const uiManage = UIManage.GetInstance()
    const video = videoGuard(v)
    let wanted: keyof typeof archives = 'pupils'
    const close = () => {
      if (!video.warnIfAdPending()) v.close()
    }
    popup(v, n, close)
    v.click(n.nodeCancel, close)
    followVideoIcon(v, n.nodeGet)
    v.click(n.nodeGet, () => {
      if (video.warnIfAdPending()) return
      const { event, unlock } = archives[wanted]
      const ofPupils = wanted === 'pupils'
      void uiManage.prefetch([popupArchivesList], downloads.soon)
      statsCtl.sendMsg(event)
      video.watch(unlock, () => {
        uiManage.showUI(popupArchivesList, v.node.stage!.top, view => view.init(ofPupils))
        close()
      })
    })
    return {
      init(ofPupils) {
        wanted = ofPupils ? 'pupils' : 'teachers'
        const { title, words, sign } = archives[wanted]
        setLabel(n.ribbon, title)
        n.labelDes.text = words
        n.spriteIcon.show(picture(sign, SIZE))
      },
    }
  },
)

export default { ...screen, art: [...screen.art, ...Object.values(archives).map(({ sign }) => sign)] }
