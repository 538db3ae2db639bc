import { type At, Box, blueprint, Image } from '#engine';
import { fitToScreen } from '#script/fitToScreen';

/** Height of the shelf above the screen's lower edge. */
const HEIGHT = 138;
/** Middles of the inner places, from the screen's middle, and of the outer ones, from its edges. */
const INNER = [-185.4, -61.8, 61.8, 185.4];
const OUTER = 66;

/** What the tiles at the foot of the home screen stand on. Dashed places show that more will come. */
class HomeShelf extends Box {
  private readonly board = new Image({ skin: 'home/shelf.png', y: -HEIGHT - 20, h: HEIGHT + 40 });
  private readonly places = Array.from(
    { length: INNER.length + 2 },
    () => new Image({ skin: 'home/slot.png', y: -62, anchor: [0.5, 0.5] }),
  );

  constructor(at: At) {
    super(at);
    this.addChild(this.board, ...this.places);
    fitToScreen(this, (width) => this.spread(width));
  }

  /** The shelf's origin is the middle of the screen's lower edge. */
  private spread(width: number): void {
    // A little wider than the screen, whose middle lies between two pixels.
    this.board.place({ x: -width / 2 - 2, w: width + 4 });
    const edge = width / 2 - OUTER;
    for (const [i, x] of [-edge, ...INNER, edge].entries()) this.places[i].x = x;
  }
}

export const homeShelf = (at: At) => blueprint(() => new HomeShelf(at));
