/** Settings of this build, read from its environment. Without them no request is sent and no host account is used. */
const environment: Record<string, string | undefined> = import.meta.env ?? {}
const text = (name: string, otherwise = '') => environment[`VITE_${name}`] ?? otherwise

export const buildSettings = {
  /** 1: levels show on every device the buttons that stand for gestures which some devices lack, such as tilting. */
  testMode: text('TEST_MODE') === '1',
  /** Base address of the backend, or a path on the game's own server. Empty: nothing is sent, and remote switches are off. */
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
  /** Number of the logo. `src/shell/logo.ts` has only the first, which every other number shows, too. */
  edition: Number(text('EDITION', '1')) || 1,
  registrationNotice: text('REGISTRATION_NOTICE'),
  /**
   * Opens the debug panel: nine gestures that begin in the middle of the chapter list's logo, . for a tap and > for a long swipe to
   * the right. The first is a swipe, no two taps follow each other, and after a swipe at the end one more tap is needed. Then a
   * button 测试 appears, which opens the panel. Empty: the panel stays shut.
   */
  debugCode: text('DEBUG_CODE'),
  text,
}
