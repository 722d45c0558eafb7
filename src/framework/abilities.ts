/** What the game's rooms ask about a host: `fw.can('rankFriends')`. Its row in `platforms.ts` names what it does. */
export type Ability =
  /** Give rewards without a video, for it has none. */
  | 'giveRewards'
  /** Publish clips of the levels: a player who does gets a key, as for a rewarded video. */
  | 'publishClips'
  /** Send cards to friends in a chat. */
  | 'chat'
  | 'rankFriends'
  /** Mark rewarded videos with a sign of its own. */
  | 'markVideos'
  /** Want its players to be asked before a video begins, with a button to decline beside the offer. */
  | 'askBeforeVideos'
  /** Open the special modes only to players who have reached their chapter, and never by a video. */
  | 'keepModes'
  /** Give presents for the New Year. */
  | 'celebrate'
  /** Lay buttons of its own over the game's left edge. */
  | 'coverLeftEdge'
  /** Show bars of its own, which leave less room. */
  | 'bringBars'
  /** Bring the game's files along, so that nothing is downloaded. */
  | 'bringFiles'
  /** Want its banner hidden once for each screen; for others it is hidden again every two seconds. */
  | 'hideBannerOnce'
  | 'showMoreGames'
  /** Dress the levels' teachers in clothes of its own. */
  | 'dressTeachers'
