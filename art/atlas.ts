import type { Svg } from './kit/svg';

/** Margins that keep their size when a control is stretched, in design pixels. */
export interface Borders {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** One picture: its size in design pixels and what it shows. */
export interface Drawing {
  width: number;
  height: number;
  svg: Svg;
  borders?: Borders;
  /** The point that the picture is placed by, in shares of its size. */
  anchor?: { x: number; y: number };
  /** What is drawn is made as large as the picture, however much room there is around it; 'below' at its lower edge. */
  fills?: boolean | 'below';
}

/** A picture may be given as a function, so that it is only worked out when something is built. */
export type Draws = Drawing | (() => Drawing);

export function drawing(
  width: number,
  height: number,
  svg: Svg | readonly Svg[],
  options: Pick<Drawing, 'borders' | 'anchor' | 'fills'> = {},
): Drawing {
  return { width, height, svg: typeof svg === 'string' ? svg : svg.join(''), ...options };
}

export interface Storage {
  /** Pixels for a design pixel. */
  scale?: number;
  /** 1 to 100. */
  quality?: number;
}

export interface Atlas extends Storage {
  kind: 'atlas';
  name: string;
  /** Where the pictures' paths begin, if not with the atlas's name: several atlases can fill one folder. */
  folder?: string;
  pictures: Record<string, Draws>;
}

export interface SinglePicture extends Storage {
  kind: 'picture';
  path: string;
  draws: Draws;
  /** Without transparency the file is a good deal smaller. */
  opaque?: boolean;
}

/**
 * Pictures that are packed and loaded together. A picture's path in the game is the atlas's name and its key:
 * `atlas('home', { 'zjm_icon_13.png': ... })` draws "home/zjm_icon_13.png".
 */
export const atlas = (
  name: string,
  pictures: Record<string, Draws>,
  options: Storage & { folder?: string } = {},
): Atlas => ({
  kind: 'atlas',
  name,
  pictures,
  ...options,
});

export const pathOf = ({ name, folder = name }: Atlas, key: string): string => `${folder}/${key}`;

/** A large picture with a file of its own. */
export const picture = (path: string, draws: Draws, storage: Storage & { opaque?: boolean } = {}): SinglePicture => ({
  kind: 'picture',
  path,
  draws,
  ...storage,
});
