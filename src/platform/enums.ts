/** What a reward button shows beside its caption. */
export enum IncentiveType {
  Ad = 1,
  Share,
}

/** Messages to the view in which a host shows the player's friends. */
export enum OpenDataCommand {
  InviteFriend = 'InviteFriend',
  FriendRank = 'FriendRank',
  Clear = 'Clear',
}
