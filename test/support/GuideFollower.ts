import type { Game } from '../driver/Game';

/** What the beginners' guide waits for. */
export interface Wish {
  /** Its number in the guide; 0 for a story or a reward. */
  item: number;
  /** Where it wants a tap, in CSS pixels: on the control that it points at, else anywhere. */
  x: number;
  y: number;
  /** Only a tap on that control will do. */
  isStrict: boolean;
}

/** So many looks in vain, half a second apart. */
const LONGEST_SILENCE = 4;
/** More than any guide needs, impatient ones included. */
const MOST_TAPS = 300;

/** A player who does nothing but what the guide asks. Waiting costs no time: the clocks of game and server run ahead. */
export class GuideFollower {
  constructor(private readonly game: Game) {}

  /** The next thing that the guide asks for, or nothing when it is over. */
  async next(): Promise<Wish | undefined> {
    // Between a new page and the first word of the guide there is nothing to see either.
    let silences = 0;
    const { wish } = await this.game.until('the guide asks for something or is over', async () => {
      const { busy, screens } = await this.game.state();
      if (screens.includes('Alert')) throw new Error('An alert is in the way.');
      if (busy) return false;
      const wish = await this.game.page.evaluate(readWish);
      if (typeof wish === 'object') return { wish };
      if (wish === 'silence' && ++silences > LONGEST_SILENCE) return { wish: undefined };
      await this.game.passTime(500, 250);
      return false;
    });
    return wish;
  }

  async obey({ x, y }: Wish): Promise<void> {
    await this.game.page.touchscreen.tap(x, y);
    await this.game.rest(50);
  }

  /** Does all that the guide asks, and tells what it showed. */
  async playToTheEnd(): Promise<number[]> {
    const shown = new Set<number>();
    let taps = 0;
    for (let wish = await this.next(); wish; wish = await this.next()) {
      shown.add(wish.item);
      if (++taps > MOST_TAPS) throw new Error(`The guide hears no tap at ${wish.item}.`);
      await this.obey(wish);
    }
    return [...shown];
  }

  /** Plays on until the guide shows an item. */
  async playTo(item: number): Promise<Wish> {
    for (let wish = await this.next(); wish; wish = await this.next()) {
      if (wish.item === item) return wish;
      await this.obey(wish);
    }
    throw new Error(`The guide was over before it came to ${item}.`);
  }
}

/** Runs in the page. */
function readWish(): Wish | 'coming' | 'silence' {
  const { UIManager, ScreenId, stage, textures } = window.game;
  const { left, top } = stage.renderer!.canvas.getBoundingClientRect();
  const wish = (item: number, isStrict: boolean, place = { x: stage.width / 2, y: stage.height / 3 }): Wish => ({
    item,
    x: left + place.x * stage.clientScale,
    y: top + place.y * stage.clientScale,
    isStrict,
  });
  // A story and a reward want to be tapped on, too.
  if ([ScreenId.GuideStory, ScreenId.OutStory, ScreenId.GuideClothesReward].some((id) => UIManager.isShow(id)))
    return wish(0, false);
  if (!UIManager.isShow(ScreenId.GuideWordAndGesture)) return textures.isLoading ? 'coming' : 'silence';
  const view = UIManager.getView(ScreenId.GuideWordAndGesture) as unknown as {
    item?: { id: number; locator?: string; needClickLocator?: boolean };
    area?: { x: number; y: number; width: number; height: number };
  };
  const { item, area } = view;
  if (!item || (item.locator && !area)) return 'coming';
  const middle = area && { x: area.x + area.width / 2, y: area.y + area.height / 2 };
  return wish(item.id, item.needClickLocator === true, middle);
}
