import { atlas, type Draws, drawing, picture } from '#art/atlas';
import { piece } from '#art/kit/piece';
import { place } from '#art/kit/svg';
import { seedOf } from '#art/photos/air';
import { album, holidayPhotos } from '#art/photos/album/album';
import { compose, LONG_SIDE } from '#art/photos/compose';
import type { Photo } from '#art/photos/Photo';

const SCALE = 1.5;

const PIECE = { width: 160, height: 128 };
const SIDE = 3;
/** A puzzle is a little smaller than its photo. */
const SHRINK = (PIECE.width * SIDE) / LONG_SIDE;

/** Nine pieces, row by row, cut from one drawing of the whole. */
function cut(name: string, photo: Photo): Record<string, Draws> {
  let whole = '';
  const pictures: Record<string, Draws> = {};
  for (let i = 0; i < SIDE * SIDE; i++) {
    const [column, row] = [i % SIDE, Math.floor(i / SIDE)];
    pictures[`${name}_0${i + 1}.jpg`] = () => {
      whole ||= piece(
        0,
        0,
        PIECE.width * SIDE,
        PIECE.height * SIDE,
        place(0, 0, compose(photo, seedOf(name)).svg, { scale: SHRINK }),
        true,
      );
      return drawing(PIECE.width, PIECE.height, place(-column * PIECE.width, -row * PIECE.height, whole));
    };
  }
  return pictures;
}

export default [
  ...Object.entries(album).map(([name, photo]) =>
    picture(`circleImg/${name}.jpg`, () => compose(photo, seedOf(name)), { scale: SCALE, opaque: true }),
  ),
  ...Object.entries(holidayPhotos).map(([name, photo]) =>
    atlas(`springPuzzle/${name}`, cut(name, photo), { folder: 'springPuzzle', scale: SCALE }),
  ),
];
