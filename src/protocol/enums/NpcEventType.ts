/** Column `type` of `partner_event`: a picture story, a bond item, a special talk. */
export enum NpcEventType {
  None = 0,
  Illu = 1,
  Fetter = 2,
  Talk = 3,
}
