/**
 * The row type of every table by its name. Each file under `content/tables` adds its own line, so that nobody edits a
 * common list.
 */
export interface Tables {
  dictionary: DictionaryRow;
}

/** One text that code asks for by number. */
export interface DictionaryRow {
  id: number;
  value: string;
}

export type TableName = keyof Tables;

/** The rows of a table in file order, which several screens show as it stands. */
export interface Rows<Row> extends ReadonlyArray<Row> {
  /** The row with that key: its `id`, or its first column where a table has none. Of two equal keys the later wins. */
  get(key: string | number): Row | undefined;
}

/**
 * The folder of the pictures that a column names, so that the build can tell which are missing. A cell may hold several
 * names, separated by ",", and leave out ".png".
 */
export type PictureFolders<Row> = { readonly [Column in keyof Row]?: string | ((row: Row) => string) };

export interface Table<Name extends TableName = TableName> {
  readonly name: Name;
  readonly rows: Rows<Tables[Name]>;
  readonly pictures: PictureFolders<Tables[Name]>;
}

/** What a file under `content/tables` exports; text columns hold simplified Chinese. */
export function table<Name extends TableName>(
  name: Name,
  rows: readonly Tables[Name][],
  pictures: PictureFolders<Tables[Name]> = {},
): Table<Name> {
  return { name, rows: indexed(rows), pictures };
}

/** The value a row is found by: its `id`, 0 included, else its first column. */
function rowKey(row: object): unknown {
  const [first] = Object.values(row);
  return 'id' in row ? row.id : first;
}

/** "5" doesn't find row 5: who sends it for the number could take the row's reward again and again. */
function indexed<Row extends object>(rows: readonly Row[]): Rows<Row> {
  const byKey = new Map(rows.map((row) => [rowKey(row), row]));
  const get = (key: string | number) => byKey.get(key);
  return Object.defineProperty([...rows], 'get', { value: get }) as readonly Row[] as Rows<Row>;
}
