/** What a reward button shows beside its caption. */
export enum IncentiveType {
  Ad = 1,
  Share,
}

/** Whether the host has an advertisement ready. */
export enum AdLoadState {
  Failed,
  Sueecss,
}

/** The videos of the iOS app. */
export enum AppAdKind {
  reward,
  full,
  insert,
}

/** Messages to the view in which a host shows the player's friends. */
export enum OpenDataCommand {
  InviteFriend = 'InviteFriend',
  FriendRank = 'FriendRank',
  Clear = 'Clear',
}
