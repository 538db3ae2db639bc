/** The mark for one attribute, 0 to 3: how near its level has come to what the best title of the stage asks for. */
export function attributeMark(level: number, best: number, bounds: ReadonlyMap<number, number>): number {
  const percent = Math.floor((level / best) * 100);
  return [0, 1, 2].filter((grade) => percent > (bounds.get(grade) ?? 100)).length;
}
