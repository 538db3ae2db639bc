/** `line_id` of a finished partner event. */
export enum NpcEventLine {
  LINE_0 = 0,
  LINE_1 = 1,
  LINE_2 = 2,
}
