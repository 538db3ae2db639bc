import { DecodeUTF8, Unzip, UnzipInflate } from 'fflate';
import { Singleton } from '#app/base/Singleton';
import { LanguagePath } from '#app/language/LanguagePath';
import { fetchBytes } from '#app/resource/fetchFile';
import { formatUrl } from '#app/resource/formatPath';
import type { ResourceList } from '#app/resource/resourceLists';
import { fileAddress } from '#app/resource/versionMap';
import { LocalisedConfigFields } from '#content/localisedConfigFields';
import type { Tables } from '#content/table';
import { doBitByBit, type Pieces } from '#engine';
import { ConfigTable } from './ConfigTable';

type Cell = string | number | null;
type AnyRow = Record<string, Cell>;
/** A table whose rows nobody has described yet still gives its rows. */
type Row<Name extends string> = Name extends keyof Tables ? Tables[Name] : AnyRow;
type Column<Name extends string> = keyof Row<Name> & string;

/** So much of an archive is unpacked at a time: a few milliseconds of a weak phone. */
const PIECE_BYTES = 16_384;

interface LoadedTable {
  readonly rows: readonly AnyRow[];
  readonly byKey: ReadonlyMap<string, AnyRow>;
  /** By column, the rows of each value: made at the first search, since some are made several times a second. */
  readonly searched: Map<string, ReadonlyMap<string, readonly AnyRow[]>>;
}

/** A host that downloads and unpacks archives itself, and then hands over one table after another. */
export interface UnpackingHost {
  downZip(url: string, onUnpacked: () => void): void | Promise<void>;
  readFile(onFile: (table: string, rows: object[], left: number) => void): void;
}

/**
 * All tuning numbers and texts. What the home needs is loaded at the start, the rest when the home stands. A lookup that
 * finds nothing gives null; only one in a table that is still to come throws.
 */
export class ConfigManager extends Singleton {
  private readonly tables = new Map<string, LoadedTable>();
  private isAwaitingMore = false;
  private readonly waiting: (() => void)[] = [];

  /** Says that more tables will come, until `complete` is called. */
  awaitMore(): void {
    this.isAwaitingMore = true;
  }

  complete(): void {
    this.isAwaitingMore = false;
    for (const callback of this.waiting.splice(0)) callback();
  }

  /** Whether the later tables are there, and with them the code of the later screens. */
  get isComplete(): boolean {
    return !this.isAwaitingMore;
  }

  /** For whatever reads tables that come later: runs as soon as they are there, which may be at once. */
  whenComplete(callback: () => void): void {
    if (this.isAwaitingMore) this.waiting.push(callback);
    else callback();
  }

  /** Fetches the archives of the running language. */
  async load(list: ResourceList): Promise<void> {
    const archives = await Promise.all(list.map((file) => fetchBytes(fileAddress(formatUrl(file)))));
    // When the later ones come, somebody plays already, whom it would hold up.
    if (this.isAwaitingMore)
      await new Promise<void>((done, fail) => doBitByBit(this.readQuietly(archives, done, fail)));
    else for (const archive of archives) this.readArchive(archive);
  }

  private *readQuietly(archives: readonly Uint8Array[], done: () => void, fail: (error: unknown) => void): Pieces {
    try {
      for (const archive of archives) yield* this.read(archive);
      done();
    } catch (error) {
      fail(error);
    }
  }

  /** The same through a host that unpacks the archive itself. */
  loadunzip([archive]: ResourceList, host: UnpackingHost): Promise<void> {
    const unpacked: Record<string, unknown> = {};
    return new Promise((resolve, fail) => {
      const takeTable = (table: string, rows: object[], left: number) => {
        if (table) unpacked[table] = rows;
        if (left > 0) return;
        for (const name of dictionaryFirst(Object.keys(unpacked))) this.takeTable(name, unpacked[name]);
        resolve();
      };
      Promise.resolve(host.downZip(archive, () => host.readFile(takeTable))).catch(fail);
    });
  }

  readArchive(archive: Uint8Array): void {
    for (const _ of this.read(archive));
  }

  /** Unpacks an archive and takes its tables, a little of it in each piece. */
  private *read(archive: Uint8Array): Pieces {
    const files = new Map<string, string>();
    const unzip = new Unzip((file) => {
      const table = tableName(file.name);
      if (!table) return;
      const letters = new DecodeUTF8((text) => files.set(table, (files.get(table) ?? '') + text));
      file.ondata = (error, content, isLast) => {
        if (error) throw error;
        letters.push(content, isLast);
      };
      file.start();
    });
    unzip.register(UnzipInflate);
    for (let at = 0; at < archive.length; at += PIECE_BYTES) {
      unzip.push(archive.subarray(at, at + PIECE_BYTES), at + PIECE_BYTES >= archive.length);
      yield;
    }
    // Some networks answer with a page of their own.
    if (!files.size) throw new Error('This is no archive of tables.');
    for (const table of dictionaryFirst([...files.keys()])) {
      this.takeTable(table, JSON.parse(files.get(table) as string)?.[table]);
      yield;
    }
  }

  /** Adds a table with its texts in the running language. */
  private takeTable(name: string, rows: unknown): void {
    // Each archive brings the texts of its own tables.
    const known = name === dictionary() ? (this.tables.get(name)?.rows ?? []) : [];
    if (Array.isArray(rows)) this.addTable(name, [...known, ...this.localised(name, rows as AnyRow[])]);
    else console.warn(`cant\`t find jsondata by name = [${name}]`);
  }

  addTable(name: string, rows: readonly object[]): void {
    const cells = rows as readonly AnyRow[];
    const byKey = new Map(cells.map((row) => [rowKey(row), row]));
    this.tables.set(name, { rows: cells, byKey, searched: new Map() });
  }

  /** The row whose `id` (or first column, where there is none) is the given one. */
  getDataByIdFromObject<Name extends string>(table: Name, id: number | string): Row<Name> | null {
    const loaded = this.find(table);
    if (!loaded) console.warn(`jsname = ${table}, id = ${id}, can not find`);
    return (loaded?.byKey.get(String(id)) as Row<Name> | undefined) ?? null;
  }

  /** All rows, in the order of the file. */
  getDataByNameFromArray<Name extends string>(table: Name): readonly Row<Name>[] | undefined {
    return this.find(table)?.rows as readonly Row<Name>[] | undefined;
  }

  getCfgFromArray<Name extends string>(table: Name, index: number): Row<Name> | undefined {
    return this.getDataByNameFromArray(table)?.[index];
  }

  /** The first row, or with `first` false all rows, whose column has the value; "3" is found by 3. */
  getDataByType<Name extends string>(table: Name, column: Column<Name>, value: Cell, first?: true): Row<Name> | null;
  getDataByType<Name extends string>(table: Name, column: Column<Name>, value: Cell, first: false): Row<Name>[] | null;
  getDataByType<Name extends string>(table: Name, column: Column<Name>, value: Cell, first = true) {
    const rows = this.getDataByTypedata(column, table, value);
    return first ? (rows?.[0] ?? null) : rows;
  }

  getDataByTypedata<Name extends string>(column: Column<Name>, table: Name, value: Cell): Row<Name>[] | null {
    const loaded = this.find(table);
    if (!loaded) return null;
    if (!loaded.searched.has(column)) loaded.searched.set(column, rowsByValue(loaded.rows, column));
    const rows = loaded.searched.get(column)?.get(String(value));
    return rows ? ([...rows] as Row<Name>[]) : null;
  }

  getDataCount(table: string): number {
    return this.find(table)?.rows.length ?? 0;
  }

  private find(name: string): LoadedTable | undefined {
    const table = this.tables.get(name);
    if (table || !this.isAwaitingMore) return table;
    throw new Error(`The table ${name} comes later: name it in content/firstTables.ts, or read it in whenComplete.`);
  }

  private localised(table: string, rows: AnyRow[]): AnyRow[] {
    for (const column of LocalisedConfigFields[table] ?? [])
      for (const row of rows) if (row[column]) row[column] = this.textOf(row[column]);
    return rows;
  }

  /** Text columns hold numbers of the language dictionary; a text that is no such number stands for itself. */
  private textOf(cell: NonNullable<Cell>): Cell {
    const id = Number.parseInt(String(cell), 10);
    const entry = this.tables.get(dictionary())?.byKey.get(String(id));
    return entry?.desc || cell;
  }
}

const dictionary = () => `${ConfigTable.LAN_TYPE}${LanguagePath.lan}`;

/** The other tables' texts are looked up in it. */
const dictionaryFirst = (tables: readonly string[]): readonly string[] =>
  [...tables].sort((a, b) => Number(b === dictionary()) - Number(a === dictionary()));

/** A table is a JSON file named after it; a name with more dots is something else. */
function tableName(path: string): string | undefined {
  const [name, ending, ...more] = path.slice(path.lastIndexOf('/') + 1).split('.');
  return ending === 'json' && more.length === 0 ? name : undefined;
}

function rowKey(row: AnyRow): string {
  return String('id' in row ? row.id : Object.values(row)[0]);
}

function rowsByValue(rows: readonly AnyRow[], column: string): ReadonlyMap<string, readonly AnyRow[]> {
  const byValue = new Map<string, AnyRow[]>();
  for (const row of rows) {
    const cell = row[column] ?? null;
    if (cell === null) continue;
    const same = byValue.get(String(cell));
    if (same) same.push(row);
    else byValue.set(String(cell), [row]);
  }
  return byValue;
}
