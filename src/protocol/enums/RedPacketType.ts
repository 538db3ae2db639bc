/** What a red packet was given for; key of the packets' data. */
export enum RedPacketType {
  RedDay = 1,
  Group = 2,
  Invite = 3,
  Puzzle = 4,
  Login = 5,
  Day30 = 6,
}
