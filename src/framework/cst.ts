/** Constants of the whole game that code of every host reads. */
import { setting } from './buildSettings.ts'

/** Makes keys that begin with their kind, since one table holds the ad units of all kinds. */
const slots = <const Name extends string>(kind: string, ...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, `${kind}_${name}`])) as Record<Name, string>

/** The build's version for players to read: without the letters at its end. */
export const versionNumber = () => cst.AppConst.BMS_VERSION.replace(/[a-z].*/i, '')

export const cst = {
  AppConst: {
    /** Name and version of this build at the backend; written when the platform is known. */
    BMS_APP_NAME: '',
    BMS_VERSION: '',
    ALD_SDK_ID: '',
    MTA_SDK_ID: '',
    MTA_SDK_EVENT_ID: '',
  },
  Url: { GET_DATE: setting('BACKEND_DATE'), BMS_SIGN_IN_TT: setting('BACKEND_SIGN_IN_TT') },
  VideoADType: slots(
    'video',
    'NORMAL',
    'REDBAG',
    'START_GET_KEY',
    'START_GET_ROLE',
    'TASK_VIDEO_GET_KEY',
    'SHOP',
    'QTT_COIN_GET',
    'GAME_TIPS',
    'GAME_GET_KEY',
    'GAME_GET_ANSWER',
    'GAME_GET_ROLE',
    'TIPS_GET_KEY',
    'SKIP_GET_KEY',
    'TREASURE',
    'SUCCEED_GEY_KEY',
    'SUCCEED_GIFT_BOX',
    'SUCCEED_VIDEO_GET_KEY',
  ),
  BannerADType: slots('banner', 'NORMAL', 'GAME_PLAYING', 'LV_TIPS', 'TREASURE', 'SHOP', 'SKIP', 'SUCCEED', 'AUTO'),
  InsertADType: slots('insert', 'NORMAL'),
  SplashADType: slots('splash', 'NORMAL'),
  FeedADType: slots('feed', 'NORMAL'),
  GameboxADType: slots('gamebox', 'NORMAL'),
  PasterADType: slots('paster', 'LV_TIPS', 'QTT_COIN_GET', 'SHOP', 'SKIP', 'TREASURE'),
  /** Gestures made with the whole device. */
  AcceleType: slots('motion', 'ADOWN', 'FRONT', 'HANDSTAND', 'SHAKE', 'SIDE_LIE_TOWARD_RIGHT', 'THROW'),
}
