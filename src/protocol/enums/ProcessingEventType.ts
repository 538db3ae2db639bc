/** What a notice on the home screen is about. */
export enum ProcessingEventType {
  Emergency = 1,
  StoryTask = 2,
  School = 3,
  Guide = 4,
  RedPacketGroup = 5,
  RedPacketDay = 6,
  RedPacketLogin = 7,
  RedPacketDay30 = 8,
}
