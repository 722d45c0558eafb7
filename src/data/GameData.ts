/** The player: keys, hearts, medals, name, progress in each mode, and the chapter being played. */
import { count, whole } from './checks.ts'
import { MyConstans } from './MyConstans.ts'
import { getNowChapter, getPassLevel, levelInPlay, setPassLevel } from './modes.ts'
import { classroom, player } from './records.ts'

const { vo } = player
type Vo = typeof vo

/** Progress is shared between tabs, but each tab keeps the mode that it plays. */
player.afterLoad = ({ modelInfo: { playing } }) => {
  vo.modelInfo.playing = playing
}

/** Sets a field and saves the record. */
const keep =
  <K extends keyof Vo>(field: K) =>
  (value: Vo[K]) => {
    vo[field] = value
    player.save()
  }

type Counter = 'keyCount' | 'loveCount' | 'medalCount'
/** Adds and saves; never below 0. Counters on the screen are not updated: views call `change`, which does that, too. */
const add = (counter: Counter) => (n: number) => keep(counter)(Math.max(0, whole(vo[counter] + n)))

/** Sets a field without saving: most of these last only until the program ends. */
const set =
  <K extends keyof Vo>(field: K) =>
  (value: Vo[K]) => {
    vo[field] = value
  }

const gameData = {
  loadData: () => player.load(),
  saveData: () => player.save(),

  getKeyCount: () => vo.keyCount,
  addKeyCount: add('keyCount'),
  getLoveCount: () => vo.loveCount,
  addLoveCount: add('loveCount'),
  setLoveCount: (n: number) => keep('loveCount')(Math.max(0, n)),
  getMedalCount: () => vo.medalCount,
  addMedalCount: add('medalCount'),
  getDefaultLoveCount: () => vo.defaultLoveCount,
  setDefaultLoveCount,
  /** Without a launch configuration the usual heart cap is in force, not that of an earlier one. */
  endLoveCap() {
    const { defaultLoveCount: cap, modelInfo } = vo
    const usual = MyConstans.Num_initLoveCount
    // Before the first solved level, hearts follow the cap: a higher one stays, or some would be lost.
    if (cap < usual || (cap > usual && modelInfo.default)) setDefaultLoveCount()
  },
  getLoveRestoreTime: () => vo.loveRestoreTime,
  setLoveRestoreTime: keep('loveRestoreTime'),

  getUserID: () => vo.userID,
  getNickName: () => vo.nickName,
  setNickName: keep('nickName'),
  getModelInfo: () => vo.modelInfo,
  setModelInfo: keep('modelInfo'),
  getRewardInfo: () => vo.rewardInfo,
  getGuideData: () => vo.guide,
  setGuideData: keep('guide'),

  getPassLevel,
  setPassLevel,
  /** Index of the chapter with the next level to play. */
  getPassChapter: getNowChapter,
  /** The highest experience that the class ever had: saved at once, since that may fall again. */
  getMedalHightCount() {
    const { classroomExp } = classroom.vo
    if (classroomExp > vo.medalHightCount) gameData.setMedalHightCount(classroomExp)
    return vo.medalHightCount
  },
  setMedalHightCount: keep('medalHightCount'),

  getTipsStatus: () => vo.tipsStatus,
  setTipsStatus,
  /** Help bought for the level in play still counts after a reload. */
  resumeTips() {
    const { level, status } = vo.paidTips
    vo.tipsStatus = (level === levelInPlay() && status) || -1
  },
  getChallengeLevels: () => vo.challengeLevels,
  setChallengeLevels: set('challengeLevels'),
  getChallengeStartLevels: () => vo.challengeStartLevel,
  setChallengeStartLevels: set('challengeStartLevel'),
  getChallengePlayLevels: () => vo.challengePlayLevel,
  setChallengePlayLevels: set('challengePlayLevel'),
  getPlayerGameRecord: () => vo.playerGameRecord,
  setPlayerGameRecord: set('playerGameRecord'),
  getGameSuccess: () => vo.gameIsSuccess,
  setGameSuccess: set('gameIsSuccess'),
  getLowLove: () => vo.isLowLove,
  setLowLove: set('isLowLove'),
  getAiNames: () => vo.aiNames,
  setAiNames: set('aiNames'),
  getWinBtnChange: () => vo.winBtnChange,
  setWinBtnChange: set('winBtnChange'),
  getPreLoadGameStatus: () => vo.preloadGame,
  setPreLoadGameStatus: set('preloadGame'),
  getPreLoadMenuStatus: () => vo.preloadMenu,
  setPreLoadMenuStatus: set('preloadMenu'),
  getPreLoadLeveltatus: () => vo.preloadLevel,
  setPreLoadLevelStatus: set('preloadLevel'),
}

export const GameData = { GetInstance: () => gameData }

/**
 * Sets the cap up to which hearts refill; without a number, or with 0, which would leave players without hearts, the usual one.
 * Players who have not passed a level yet get as many hearts, plus any they earned.
 */
function setDefaultLoveCount(n?: number) {
  const cap = count(n) || MyConstans.Num_initLoveCount
  const earned = Math.max(0, vo.loveCount - vo.defaultLoveCount)
  if (!vo.modelInfo.default) vo.loveCount = cap + earned
  keep('defaultLoveCount')(cap)
}

function setTipsStatus(status: number) {
  vo.tipsStatus = status
  if (status === 1 || status === 2) keep('paidTips')({ level: levelInPlay(), status })
}
