/** Stands in for a host where there is none: videos are granted at once, shares and interstitials are the game's own panels. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_FakeAdCtrler } from './kiru_ruvo_FakeAdCtrler.ts'
import { kiru_ruvo_FakePlatformToolsCtrler } from './kiru_ruvo_FakePlatformToolsCtrler.ts'
import { kiru_ruvo_FakeShareCtrler } from './kiru_ruvo_FakeShareCtrler.ts'
import { kiru_ruvo_fakeChannelCtrler } from './kiru_ruvo_fakeChannelCtrler.ts'

export default {
  ad: kiru_ruvo_FakeAdCtrler,
  share: kiru_ruvo_FakeShareCtrler,
  channel: kiru_ruvo_fakeChannelCtrler,
  tools: kiru_ruvo_FakePlatformToolsCtrler,
} satisfies Host
