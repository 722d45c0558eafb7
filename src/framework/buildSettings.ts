/**
 * All settings of a build. They come from its environment or from lines in `.env`, where their names begin with VITE_. Without any, no
 * request is sent and no host account is used.
 */

/** What a setting accepts: tools/settings.ts has a rule for each, and the build stops at other values. */
export type Accepted =
  | 'text'
  | 'number'
  | '1'
  | 'address'
  | 'address or path'
  | 'address of the page'
  | 'platform'
  | 'edition'
  | 'platform without a host'
  | 'key'
  | 'vector'
  | 'gestures'
  | 'ad units'

/** An empty value stands for the default, which is empty where none is given. */
type Row = readonly [accepts: Accepted, otherwise?: string]

const table = {
  /** Base address of the backend, or a path on the game's own server. Empty: nothing is sent, and remote switches are off. */
  BACKEND: ['address or path'],
  /** Paths at the backend. */
  BACKEND_SHIELD: ['text', 'common/ip/shield'],
  BACKEND_INFO: ['text', 'common/config/info'],
  BACKEND_SHARE_LIST: ['text', 'common/game/share_list'],
  BACKEND_SHARE_SHOW: ['text', 'common/game/share_show'],
  BACKEND_DATE: ['text', 'common/date'],
  BACKEND_SIGN_IN_TT: ['text', '/common/tt/session/sign_in'],
  /** Key and initialisation vector of the launch configuration, which is encrypted for iOS. */
  CONFIG_KEY: ['key'],
  CONFIG_VECTOR: ['vector'],
  /** Base address of the backend that counts who came through promotion videos. */
  AD_DATA_BACKEND: ['address'],
  /** Address of the analytics, the one for trials, and the first part of some of their paths. */
  ANALYTICS: ['text'],
  ANALYTICS_DEBUG: ['text'],
  ANALYTICS_SEGMENT: ['text', 'game'],

  /** Overrides the detected platform; a name such as H5_4399. */
  PLATFORM: ['platform', 'dev'],
  /** In a plain browser: the platform whose app name and version are sent to the backend. */
  DEBUG_BACKEND: ['platform without a host', 'dev'],
  /** The edition of the Android builds. */
  PACKAGE: ['edition', 'vapet'],
  /** Number of the logo. `src/shell/logo.ts` has only the first, which every other number shows, too. */
  EDITION: ['number', '1'],
  /** Stands below the health advice on the boot screen. */
  REGISTRATION_NOTICE: ['text'],

  /** Where hosts without a page find the pictures and sounds of the game. */
  MEDIA: ['address'],
  /** The address at which players open the game: where a link to it is shared, many apps show its picture only if they are told. */
  PAGE_ADDRESS: ['address of the page'],
  /** The picture for shares whose material has none of its own. */
  SHARE_PICTURE: ['text'],

  /** Levels show on every device the buttons that stand for gestures which some devices lack, such as tilting. */
  TEST_MODE: ['1'],
  /**
   * Opens the debug panel: nine gestures that begin in the middle of the chapter list's logo, . for a tap and > for a long swipe to
   * the right. The first is a swipe, no two taps follow each other, and after a swipe at the end one more tap is needed. Then a
   * button 测试 appears, which opens the panel. Empty: the panel stays shut.
   */
  DEBUG_CODE: ['gestures'],

  /**
   * The ad units of a host, in place of * the `units` of its row in `platforms.ts`: ADS_WX. They are listed as
   * `video=...,banner=...,insert=...,splash=...,feed=...,gamebox=...`, or some of these.
   */
  'ADS_*': ['ad units'],
  /** Ids of the game at its hosts. */
  BD_APP_SID: ['text'],
  JKW_GAMEID: ['text'],
  KS_APP_ID: ['text'],
  HUAWEI_APP_ID: ['text'],
  /** The one ad unit for Kuaishou's videos. */
  KS_VIDEO_UNIT: ['text'],
  /** The address at which a friend on Sina can try the game. */
  SINA_GAME_URL: ['text'],
  /** Toutiao's picture for the button to further games. */
  TT_MORE_GAMES_PICTURE: ['address'],
  /** Address of Toutiao's test video, which plays when a request for a video names none. */
  TT_TEST_VIDEO: ['text'],
  /** Names and versions of the game at the backend, for some hosts. */
  APP_NAME_WX: ['text', 'kaiqiaoba'],
  APP_NAME_HARBOUR: ['text', 'gishtGame2'],
  APP_NAME_H5_QTT: ['text', 'kaiqiaobaqtt'],
  VERSION_QIY: ['text', '1.0.0'],
  VERSION_MOLI: ['text', '1.0.0'],
  VERSION_HARBOUR: ['text', '1.0.0'],
} as const satisfies Record<string, Row>

export const settingTable: Readonly<Record<string, Row>> = table
export type SettingName = Exclude<keyof typeof table, 'ADS_*'> | `ADS_${string}`

export const valueIn = (environment: Readonly<Record<string, string | undefined>>, name: string) =>
  environment[`VITE_${name}`] || settingTable[name]?.[1]

/** The build writes its settings in place of RELEASE_SETTINGS: a release holds neither the table nor what else the environment has. */
export const setting = (name: SettingName): string =>
  (import.meta.env?.RELEASE_SETTINGS ? import.meta.env.RELEASE_SETTINGS[name] : valueIn(import.meta.env ?? {}, name)) ?? ''
