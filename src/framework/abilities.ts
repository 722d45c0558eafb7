/** Abilities of hosts, asked for by `fw.can('rankFriends')`. A host's row in `platforms.ts` names those that it has. */
export type Ability =
  /** The host has no videos, and gives rewards without them. */
  | 'giveRewards'
  /** The host publishes clips of the levels: a player who does so gets a key, as for a rewarded video. */
  | 'publishClips'
  /** The host sends cards to friends in a chat. */
  | 'chat'
  | 'rankFriends'
  /** The host has a sign of its own for rewarded videos. */
  | 'markVideos'
  /** The host wants players to be asked before a video begins, with a button to decline beside the offer. */
  | 'askBeforeVideos'
  /** The host opens each special mode only to players who have reached its chapter, and never in return for a video. */
  | 'keepModes'
  /** The host gives presents for the New Year. */
  | 'celebrate'
  /** The host lays buttons of its own over the game's left edge. */
  | 'coverLeftEdge'
  /** The host shows bars of its own, which leave the game less room. */
  | 'bringBars'
  /** The host brings the game's files along, so that nothing is downloaded. */
  | 'bringFiles'
  /** The host wants its banner hidden only once for each screen; on other hosts it is hidden again every two seconds. */
  | 'hideBannerOnce'
  | 'showMoreGames'
  /** The host dresses the levels' teachers in clothes of its own. */
  | 'dressTeachers'
