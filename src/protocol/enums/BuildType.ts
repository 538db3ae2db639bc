/** Column `type` of `decorate_type`: what a build of the room is. */
export enum BuildType {
  Bedroom = 1,
  Study = 2,
  Gift = 3,
  ByDefault = 4,
  Trash = 5,
}
