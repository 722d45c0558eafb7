/** Stands in for a host where there is none: videos are granted at once, shares and interstitials are the game's own panels. */
export { kiru_ruvo_FakeAdCtrler } from './kiru_ruvo_FakeAdCtrler.ts'
export { kiru_ruvo_FakePlatformToolsCtrler } from './kiru_ruvo_FakePlatformToolsCtrler.ts'
export { kiru_ruvo_FakeShareCtrler } from './kiru_ruvo_FakeShareCtrler.ts'
export { kiru_ruvo_fakeChannelCtrler } from './kiru_ruvo_fakeChannelCtrler.ts'
