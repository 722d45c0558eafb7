/** What the debug panel can do: gifts, short cuts, a clean start, and checks of the host's services. */
import {
  Cfg,
  ClassroomData,
  clearRecords,
  firstLevelOf,
  GameData,
  MyConstans,
  StudentData,
  TeacherData,
  unlock,
} from '../data/index.ts'
import { pictures } from '../engine/index.ts'
import { AudioManager, common, cst, fw, gameEvents, type SoundName } from '../framework/index.ts'
import { StartUpRunner } from '../framework/startUp.ts'
import { playByNumber, playInOrder } from './levelJumps.ts'
import { RootCtl } from './RootCtl.ts'

const { msg } = MyConstans
const game = GameData.GetInstance()
const rootCtl = RootCtl.GetInstance()
const toast = (words: string) => common.sceneMgr?.showTipsUI(words)
const counted = (change: () => void) => () => {
  change()
  gameEvents.emit(msg.updateAssets)
}

export interface DevTool {
  /** The label of the tool's button. That of a switch says what the next press will do. */
  words: string | (() => string)
  /** Runs the tool with the text from the panel's text field. */
  use(written: string): void
}

interface Owners {
  table: { get(id: number): object | undefined }
  has(id: number): boolean
  add(id: number): void
}

/** Gives a pupil, teacher or course as the game would: some at once, others as an offer. */
const grant =
  ({ table, has, add }: Owners) =>
  (written: string) => {
    const id = Number(written)
    if (has(id)) toast('已获得')
    else if (table.get(id)) add(id)
  }

function unlockClassroom() {
  game.setPassLevel(firstLevelOf(5))
  unlock('class')
  gameEvents.emit(msg.updateLevelList)
  StudentData.GetInstance().addFirstStudents()
}

/** Deletes only the game's own data: other pages of the same site keep theirs. */
function forgetPlayer() {
  clearRecords()
  fw.lsd.resetAll()
  toast('清除成功，请重启')
}

async function deleteServerCopy() {
  fw.lsd.resetAll()
  if (fw.cls.dataSync) fw.cls.dataSync.isDeleted = true
  const fields = { app_name: cst.AppConst.BMS_APP_NAME, token: fw.bb.bms_token.value }
  try {
    const answer = await fw.net.request('common/archive/delete', { fields })
    if (answer?.data?.is_success === true) toast('清除服务器存档成功，建议多清几次，然后重启游戏')
  } catch (error) {
    console.warn('[deleteServerCopy]', error)
  }
}

/** From now on every video counts as watched. */
function withoutAds() {
  const Ads = StartUpRunner.hosts.development?.ad
  fw.sdk.adCtrler = Ads && new Ads()
  toast('去除广告成功，仅限于开窍吧')
}

const pieces: SoundName[] = ['a_homeBg', 'a_normalBg', 'a_passBg']
let piece = 0

const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()
const courses = ClassroomData.GetInstance()

export const devTools: DevTool[] = [
  {
    words: '跳转顺序',
    use(written) {
      if (!playInOrder(Number(written))) toast('请输入对应的顺序关卡')
    },
  },
  {
    words: '跳转开发',
    use(written) {
      if (written === '') toast('请输入对应的开发关卡')
      else if (!playByNumber(Number(written))) toast('开发关卡ID异常')
    },
  },
  {
    words: () => (rootCtl.debug ? '关闭关卡编号' : '开启关卡编号'),
    use() {
      rootCtl.debug = !rootCtl.debug
    },
  },
  {
    words: '获得学生',
    use: grant({ table: Cfg.Student, has: students.checkGetStudentById, add: students.addStudent }),
  },
  {
    words: '获得教师',
    use: grant({ table: Cfg.Teacher, has: teachers.checkGetTeacherById, add: teachers.addTeacher }),
  },
  {
    words: '获得课程',
    use: grant({ table: Cfg.Course, has: courses.checkGetCourseById, add: courses.addCourse }),
  },
  { words: '添加钥匙', use: counted(() => game.addKeyCount(999)) },
  { words: '添加爱心', use: counted(() => game.addLoveCount(999)) },
  { words: '爱心变成1', use: counted(() => game.setLoveCount(1)) },
  { words: '添加奖章', use: counted(() => game.addMedalCount(100)) },
  { words: '解锁教室', use: unlockClassroom },
  { words: '班主任主页', use: () => gameEvents.emit(msg.showMainView) },
  {
    words: () => (rootCtl.lookVidepDebugFlag ? '看视频' : '不看视频'),
    use() {
      rootCtl.lookVidepDebugFlag = !rootCtl.lookVidepDebugFlag
    },
  },
  { words: '屏蔽广告', use: withoutAds },
  { words: '播放音乐', use: () => AudioManager.PlayBGM(pieces[piece++ % pieces.length]!) },
  { words: '释放所有', use: () => pictures.dropUnused() },
  { words: '开始录屏', use: () => fw.cls.screenTap?.start() },
  { words: '停止录屏', use: () => fw.cls.screenTap?.stop() },
  {
    words: '分享录屏',
    use: () => fw.cls.screenTap?.share(isShared => toast(isShared ? '录屏分享成功' : '录屏分享失败')),
  },
  { words: '钥匙清零', use: counted(() => game.addKeyCount(-game.getKeyCount())) },
  { words: '后台清档', use: deleteServerCopy },
  {
    words: '清空数据',
    use: () => common.sceneMgr?.showChoosePanel({ msgText: '确定清空？', yesText: '确定', noText: '取消', yesCB: forgetPlayer }),
  },
]
