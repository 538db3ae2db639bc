/** What a reminder is for: `type` of "game.sdkHandler.pushMessage". */
export enum SubscribeType {
  Out = 1,
  Holiday = 2,
  Cram = 3,
}
