/** Ids of the game at its hosts, its names and versions at the backend, and the ad units. Secrets and ids come with the build. */
import { buildSettings } from './buildSettings.ts'
import { cst } from './cst.ts'
import type { AdUnits } from './hostServices.ts'

const BMS_APP_NAME_NEW = 'vapet'
const named = (ending: string) => BMS_APP_NAME_NEW + ending

export const ProjectConst = {
  AppConst: {
    BMS_APP_NAME_NEW,
    BD_APP_SID: buildSettings.text('BD_APP_SID'),
    JKW_GAMEID: buildSettings.text('JKW_GAMEID'),
    KS_APP_ID: buildSettings.text('KS_APP_ID'),
    /** The one ad unit for Kuaishou's videos. */
    KS_VIDEO_UNIT: buildSettings.text('KS_VIDEO_UNIT'),
    HUAWEI_APP_ID: buildSettings.text('HUAWEI_APP_ID'),
    /** The address at which a friend on Sina can try the game. */
    SINA_GAME_URL: buildSettings.text('SINA_GAME_URL'),
    /** Toutiao's picture for the button to further games. */
    TT_MORE_GAMES_PICTURE: buildSettings.text('TT_MORE_GAMES_PICTURE'),
    /** Address of Toutiao's test video, which plays when a request for a video names none. */
    TT_TEST_VIDEO: buildSettings.text('TT_TEST_VIDEO'),
    /** Base address of the backend that counts who came through promotion videos. */
    AD_DATA_BACKEND: buildSettings.text('AD_DATA_BACKEND'),
    /** Where hosts without a page find the pictures and sounds of the game. */
    MEDIA: buildSettings.text('MEDIA'),
    /** The picture for shares whose material has none of its own. */
    SHARE_PICTURE: buildSettings.text('SHARE_PICTURE'),
    ALD_SDK_ID: '',
  },
  PlanfromConst: {
    BMS_APP_NAME_WX: buildSettings.text('APP_NAME_WX', 'kaiqiaoba'),
    BMS_APP_NAME_BD: 'vapetbd',
    BMS_APP_NAME_QQ: named('qq'),
    BMS_APP_NAME_IOS: named('ios'),
    BMS_APP_NAME_ANDROID: 'gishtGame2',
    BMS_APP_NAME_ANDROID_4399: 'rolmapk',
    BMS_APP_NAME_ANDROID_gisht: 'gishtapk',
    BMS_APP_NAME_ANDROID_KS: 'vapetksapk',
    BMS_APP_NAME_ANDROID_HARBOUR: buildSettings.text('APP_NAME_HARBOUR', 'gishtGame2'),
    BMS_APP_NAME_TOUTIAO: named('tt'),
    BMS_APP_NAME_OPPO: named('oppo'),
    BMS_APP_NAME_H5_4399: named('4399'),
    BMS_APP_NAME_H5_QTT: buildSettings.text('APP_NAME_H5_QTT', 'kaiqiaobaqtt'),
    BMS_APP_NAME_APPLINK_QTT: named('qttapk'),
    BMS_APP_NAME_H5_MOLI: named('Moli'),
    BMS_APP_NAME_H5_UC: named('uc'),
    BMS_APP_NAME_VIVO: named('vivo'),
    BMS_APP_NAME_SINA: named('WB'),
    BMS_APP_NAME_H5_ZHANG_YU: named('WB'),
    BMS_APP_NAME_DEV: 'qofitt',
    BMS_APP_NAME_XIAO_MI: named('xm'),
    BMS_APP_NAME_JKW_GAME: named('jkw'),
    BMS_APP_NAME_KS: named('ks'),
    BMS_APP_NAME_HUAWEI: named('hw'),
    BMS_APP_NAME_MEIZU: named('mz'),
    BMS_APP_NAME_KKD: named('kkd'),
    BMS_APP_NAME_H5_NO_ADS: named('h5wgg'),

    BMS_VERSION_WX: '1.1.10',
    BMS_VERSION_BD: '1.0.6',
    BMS_VERSION_QQ: '1.0.10',
    BMS_VERSION_IOS: '1.0.9',
    BMS_VERSION_TOUTIAO: '1.0.22',
    BMS_VERSION_OPPO: '1.0.9',
    BMS_VERSION_H5_4399: '1.1.0',
    BMS_VERSION_H5_QTT: '1.0.8',
    BMS_VERSION_APPLINK_QTT: '1.0.8qttapk',
    BMS_VERSION_H5_MOLI: '1.2.2',
    BMS_VERSION_H5_UC: '1.0.6',
    BMS_VERSION_VIVO: '1.0.5',
    BMS_VERSION_SINA: '1.0.4',
    BMS_VERSION_H5_ZHANG_YU: '1.0.0',
    BMS_VERSION_DEV: '9.9.9TestWeb',
    BMS_VERSION_XIAO_MI: '1.0.4',
    BMS_VERSION_JKW_GAME: '1.0.10',
    BMS_VERSION_KS: '1.0.8',
    BMS_VERSION_HUAWEI: '1.0.12',
    BMS_VERSION_MEIZU: '1.0.5',
    BMS_VERSION_KKD: '1.0.5',
    BMS_VERSION_H5_NO_ADS: '1.0.5wx',
    BMS_VERSION_ANDROID_NORMAL: '1.0.0',
    BMS_VERSION_ANDROID_SIX_K_PLAY: '1.0.11sixkw',
    BMS_VERSION_ANDROID_ORLIX_BOX: '1.0.1.2juhecsjM',
    BMS_VERSION_ANDROID_OPPO: '1.0.3.3oppo',
    BMS_VERSION_ANDROID_VIVO: '1.0.2vivo',
    BMS_VERSION_ANDROID_XIAOMI: '1.0.8xm',
    BMS_VERSION_ANDROID_UC: '1.0.7uc',
    BMS_VERSION_ANDROID_BD: '1.0.7bd',
    BMS_VERSION_ANDROID_KS: '1.0.5.2ks',
    BMS_VERSION_ANDROID_TAPTAP: '1.0.1.3taptap',
    BMS_VERSION_ANDROID_YLH: '1.0.1.1ylh',
    BMS_VERSION_ANDROID_JL: '1.0.11juliang',
    BMS_VERSION_ANDROID_JH: '1.0.3.2taptapjuhe',
    BMS_VERSION_ANDROID_HYKB: '1.0.1.4hykb',
    BMS_VERSION_ANDROID_4399: '1.0.5.4juhe4399',
    BMS_VERSION_ANDROID_wxtt: '1.0.1.6wxtt',
    BMS_VERSION_ANDROID_wxks: '1.0.1.7wxks',
    BMS_VERSION_ANDROID_mtg: '1.0.1.8mtg',
    BMS_VERSION_ANDROID_mtg_rolm: '1.0.1.11wxtt',
    BMS_VERSION_ANDROID_KOVIA: '1.0.11kovia',
    BMS_VERSION_ANDROID_SHUZHI: '1.0.11shuzhi',
    BMS_VERSION_ANDROID_233SHUZHI: '1.0.11n233shuzhi',
    BMS_VERSION_ANDROID_233: '1.0.5.5juhe233',
    BMS_VERSION_ANDROID_QIY: buildSettings.text('VERSION_QIY', '1.0.0'),
    BMS_VERSION_ANDROID_MOLI: buildSettings.text('VERSION_MOLI', '1.0.0'),
    BMS_VERSION_ANDROID_HARBOUR: buildSettings.text('VERSION_HARBOUR', '1.0.0'),
  },
} as const

/**
 * `VITE_ADS_WX` and the like list a host's ad units as `video=...,banner=...,insert=...,splash=...,feed=...,gamebox=...`, or some of
 * these. The tables' names, such as WX, are the `units` in `platforms.ts`.
 */
export function adUnits(table: string, listed = buildSettings.text(`ADS_${table}`)): AdUnits {
  const given = Object.fromEntries(listed.split(',').map(part => part.trim().split('=') as [string, string]))
  const { VideoADType, BannerADType, InsertADType, SplashADType, FeedADType, GameboxADType } = cst
  const units: [unit: string | undefined, ...slots: string[]][] = [
    [given.video, 'default_vid', ...(table === 'ANDROID_SIX_K' ? Object.values(VideoADType) : [VideoADType.NORMAL])],
    [given.banner, 'default_bid', BannerADType.NORMAL],
    [given.insert, InsertADType.NORMAL],
    [given.splash, SplashADType.NORMAL],
    [given.feed, FeedADType.NORMAL],
    [given.gamebox, GameboxADType.NORMAL],
  ]
  return Object.fromEntries(units.flatMap(([unit, ...slots]) => (unit ? slots.map(slot => [slot, unit]) : [])))
}
