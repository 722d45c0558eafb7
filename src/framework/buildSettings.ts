/** Settings of this build, read from its environment. Without them no request is sent and no host account is used. */
const environment: Record<string, string | undefined> = import.meta.env ?? {}
const text = (name: string, otherwise = '') => environment[`VITE_${name}`] ?? otherwise

export const buildSettings = {
  /** For tests and developers: buttons that solve levels, and a longer log. */
  testMode: text('TEST_MODE') === '1',
  /** Base address of the backend. Empty: nothing is ever sent, and every remote switch is off. */
  backend: text('BACKEND'),
  shieldPath: text('BACKEND_SHIELD', 'common/ip/shield'),
  infoPath: text('BACKEND_INFO', 'common/config/info'),
  shareListPath: text('BACKEND_SHARE_LIST', 'common/game/share_list'),
  shareShowPath: text('BACKEND_SHARE_SHOW', 'common/game/share_show'),
  datePath: text('BACKEND_DATE', 'common/date'),
  toutiaoSignInPath: text('BACKEND_SIGN_IN_TT', '/common/tt/session/sign_in'),
  /** Key and initialisation vector of the launch configuration, which is encrypted for iOS; 16 characters each. */
  configKey: text('CONFIG_KEY'),
  configVector: text('CONFIG_VECTOR'),
  /** Overrides the detected platform; a name such as H5_4399. */
  platform: text('PLATFORM') || 'dev',
  /** In a plain browser: the platform whose app name and version are sent to the backend: dev, wx, bd, qq, ios or android. */
  debugBackend: text('DEBUG_BACKEND', 'dev'),
  /** vapet, rolm or gisht: the edition of the Android builds. */
  packageName: text('PACKAGE', 'vapet'),
  /** 1 to 13; each edition may have a logo of its own. */
  edition: Number(text('EDITION', '1')) || 1,
  registrationNotice: text('REGISTRATION_NOTICE'),
  /** Nine gestures, . for a tap and > for a swipe to the right, that open the debug panel. Empty: it stays shut. */
  debugCode: text('DEBUG_CODE'),
  text,
}
