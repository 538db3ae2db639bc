import { atlas, drawing, picture } from '#art/atlas';
import { bunting } from '#art/kit/bunting';
import { icon } from '#art/kit/icon';
import { shadow, soft } from '#art/kit/light';
import { group, place, rect, type Svg } from '#art/kit/svg';
import { standingPerson } from '#art/people/person';
import { wallpaper } from '#art/room/patterns';
import { woods } from '#art/room/woods';

/** As wide as the widest screen; on phones the middle is seen. */
const ROOM = { width: 1000, height: 600 };
const MINT = '#CBEBD9';

const shelf = (x: number, y: number, width: number): Svg =>
  group(rect(x, y, width, 15, 7.5, { fill: woods.oak[1], filter: soft(4) }), { filter: shadow(4, 4, 0.24) });

/** Where the family keeps what the child has won. Its lower part lies behind the paper. */
const wallOfFame = (): Svg =>
  [
    wallpaper(ROOM.width, ROOM.height, [MINT, MINT], 'stars'),
    bunting(170, ROOM.width),
    shelf(173, 408, 270),
    icon('sports-medal', 217, 372, 64),
    icon('trophy', 307, 356, 100),
    icon('books', 397, 372, 66),
    icon('framed-picture', 781, 264, 84),
  ].join('');

export default [
  picture('achievement/room.png', () => drawing(ROOM.width, ROOM.height, wallOfFame()), { scale: 1.5, opaque: true }),
  picture('achievement/father.png', () =>
    drawing(300, 300, place(150, 538, standingPerson('father', { gesture: 'greeting' }), { scale: 1.16 })),
  ),
  atlas('achievement', {
    'wall.png': drawing(8, 8, rect(-2, -2, 12, 12, 0, MINT), { borders: { left: 1, top: 1, right: 1, bottom: 1 } }),
  }),
];
