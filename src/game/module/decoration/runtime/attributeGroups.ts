import type { AttrType } from '#protocol/enums/AttrType';

/** Puts rows that raise the same attribute together, in the order of the attributes. */
export function attributeGroups<Row>(rows: readonly Row[], typeOf: (row: Row) => AttrType): Row[][] {
  const types = [...new Set(rows.map(typeOf))].sort((a, b) => a - b);
  return types.map((type) => rows.filter((row) => typeOf(row) === type));
}
