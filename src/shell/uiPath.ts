import type { Art } from '../art/index.ts'
import type { Unlockable } from '../data/index.ts'
import type { Node, Vec } from '../engine/index.ts'

/** Every view of the game, from the lowest to the topmost: its name, and the path by which it is opened. */
const views = {
  mainView: 'main/mainView',
  main_teacherNode: 'main/main_teacherNode',
  main_buttons: 'main/main_buttons',
  main_assets: 'main/main_assets',
  common_medalNode: 'common/common_medalNode',
  levelView: 'level/levelView',
  levelListView: 'level/level_list',
  levelButtonsView: 'level/level_buttons',
  levelAssetsView: 'level/level_assets',
  levelDebugView: 'level/level_debug',
  levelStudentView: 'level/level_student_reward',
  levelNewYearModeView: 'level/level_newYearModeView',
  yearLevelView: 'yearlevel/yearLevelView',
  yearLevelButtonsView: 'yearlevel/yearlevel_buttons',
  classroomInitView: 'classroom/classroomInitView',
  classroomView: 'classroom/classroomView',
  classroom_chooseCourseView: 'classroom/classroom_chooseCourseView',
  classroom_getCourseView: 'classroom/classroom_getCourseView',
  classroom_levelGameView: 'classroom/classroom_levelGameView',
  classroom_gamesBeforeClassView: 'classroom/classroom_gamesBeforeClassView',
  classroom_finishView: 'classroom/classroom_finishView',
  classroom_pictureQuestionView: 'classroom/classroom_pictureQuestionView',
  main_getStudentView: 'main/main_getStudentView',
  main_teacherListView: 'main/main_teacherListView',
  main_getTeacherView: 'main/main_getTeacherView',
  main_studentListView: 'main/main_studentListView',
  main_studentApplyView: 'main/main_studentApplyView',
  menuView: 'menu/menuView',
  offLineView: 'classroom/classroom_offLineView',
  gameView: 'game/gameView',
  gameMatchView: 'game/game_match',
  gameButtonsView: 'game/game_buttons',
  gameAssetsView: 'game/game_assets',
  gameContainerView: 'game/game_container',
  gameFlyLove: 'game/game_flylove',
  gameSuccessView: 'game/game_success',
  gameShareView: 'game/game_share',
  gameFinishView: 'game/game_finish',
  successUIView: 'game/successUIView',
  popupSkipView: 'popup/popup_skip',
  popupBackView: 'popup/popup_back',
  popupTipsView: 'popup/popup_tips',
  popupRewardView: 'popup/popup_reward',
  popupEditNameView: 'popup/popup_editName',
  popupAddKeyView: 'popup/popup_addKey',
  popupAddLoveView: 'popup/popup_addLove',
  popupAddLove2View: 'popup/popup_addLove2',
  popupRankView: 'popup/popup_rank',
  popupDiffcultUnLockView: 'popup/popup_difficult',
  popupUnLockModeView: 'popup/popup_unlockModeView',
  popupOtherModelButtonViewByLevel: 'popup/popup_otherModeButtonByLevel',
  popupOtherModelButtonViewByMain: 'popup/popup_otherModeButtonByMain',
  popupUnLockArchives: 'popup/popup_unlockArchives',
  popupArchivesList: 'popup/popup_archivesList',
  popupClassRoomLevelList: 'popup/popup_classRoomLevelList',
  popupAnswerWrongResume: 'popup/popup_answerWrongResume',
  popupAnswerSpecial: 'popup/popup_answerSpecial',
  menu_taskView: 'menu/menu_taskView',
  menu_settingView: 'menu/menu_settingView',
  menu_signInView: 'menu/menu_signInView',
  guideStartView: 'guide/guide_start',
  guideLevelView: 'guide/guide_level',
  guideLevelClassView: 'guide/guide_levelClass',
  guideClassroomView: 'guide/guide_classroom',
  guideTalentStudentView: 'guide/guide_talentStudent',
  guideMonthlyView: 'guide/guide_monthlyView',
  flyGoldView: 'common/flyGoldView',
  loading: 'splash/loading',
} as const

/** This view lies beneath all others, wherever it is shown. */
const lowest = { classroom_checkPictureQuestionView: 'classroom/classroom_checkPictureQuestionView' } as const

const uiName = { ...views, ...lowest }
export type ViewPath = (typeof uiName)[keyof typeof uiName]

/** `byChapter`: a chapter offers the pupil, teacher or course for one video. `congratulation`: just won on another screen. */
interface Present {
  initData(id: number, byChapter?: boolean, congratulation?: boolean): void
}

/** The methods that views offer once they are open. */
export interface ViewMethods {
  'splash/loading': { cover(back?: () => void): void; close(): void; uncover(): void }
  'common/flyGoldView': {
    /** Lists of equal length: what flies, where to (on the screen), and how many. */
    initData(kinds: readonly number[], places: readonly Vec[], counts?: readonly number[]): void
  }
  'level/level_student_reward': { initData(student: number): void }
  'main/main_getStudentView': Present
  'main/main_getTeacherView': Present
  'classroom/classroom_getCourseView': Present
  'main/main_studentApplyView': { initData(offer: number): void }
  'menu/menu_taskView': { showDaily(): void; showAchievemtNode(): void }
  /** The faces of those who race against the player. */
  'popup/popup_back': { init(faces: readonly Art[]): void }
  /** Shows that the hint has cost a key. */
  'popup/popup_tips': { hintPaid(): void }
  /** `gift` as in the chapter tables: "[1,2],[3,5]". `record` tells whether it is still unclaimed, also in other tabs. */
  'popup/popup_reward': { init(gift: string, record?: { name: string; isWaiting(): boolean; markClaimed(): void }): void }
  'popup/popup_otherModeButtonByLevel': ModeChoice
  'popup/popup_otherModeButtonByMain': ModeChoice
  'popup/popup_addLove': { initData(isNotEnough?: boolean): void }
  /** `isAuto`: opened by the chapter list itself, not by a tap. */
  'popup/popup_unlockModeView': { init(unlockable: Unlockable, isAuto?: boolean): void }
  'popup/popup_unlockArchives': { init(ofPupils: boolean): void }
  'popup/popup_archivesList': { init(ofPupils: boolean): void }
  'classroom/classroom_pictureQuestionView': { setOnlyShowPicture(onlyPicture?: boolean): void }
  'popup/popup_answerSpecial': AnswerOffer
  'popup/popup_answerWrongResume': AnswerOffer
}
interface ModeChoice {
  /** The popup opens over this button. */
  init(button: Node): void
}
/** Callbacks: when the player accepts, when he declines, and after either. */
interface AnswerOffer {
  init(...ends: (() => void)[]): void
}

export const uiPath = {
  uiName,
  /** Order among the views of one parent. */
  layerIndex: Object.fromEntries(Object.values(views).map((path, index) => [path, index + 1])) as Partial<
    Record<ViewPath, number>
  >,
}
