/** What a shared link is for: `shareType` in its query. */
export enum ShareType {
  /** Sharing is not allowed. */
  None = 0,
  NormalShare = 1,
  InviteShare = 2,
  ClothesShare = 3,
  RedPacketShare = 4,
  /** Gives a puzzle piece. */
  SpriviteActivitySendShare = 101,
  /** Asks for a puzzle piece. */
  SpriviteActivityGetShare = 102,
}
