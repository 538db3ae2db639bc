/** What can be done for a friend now and then: column `type` of `friendship_type`. */
export enum FriendCooldownType {
  Study = 1,
  Clean = 2,
  SendGift = 3,
  SendMessage = 4,
  PlayPet = 5,
}
