import { readFolder } from './folder';
import type { Rows, Table, TableName, Tables } from './table';

export type AllTables = { readonly [Name in TableName]: Rows<Tables[Name]> };

export const tableFiles = await readFolder<Table>(new URL('./tables/', import.meta.url));

/** Every table, texts in simplified Chinese, for the server and the build. The page reads the built archive instead. */
export const tables: AllTables = byName(tableFiles);

function byName(all: Table[]): AllTables {
  const found: Partial<Record<TableName, Rows<object>>> = {};
  for (const { name, rows } of all) {
    if (found[name]) throw new Error(`Two files under content/tables are called ${name}.`);
    found[name] = rows;
  }
  return found as AllTables;
}
