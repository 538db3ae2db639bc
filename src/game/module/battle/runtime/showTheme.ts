import { clock, ease } from '#engine';
import type { AttrType } from '#protocol/enums/AttrType';
import { type Medal, paintMedal } from './themes';

const FADE_TIME = 700;

/** Puts the theme's medal on the blanket, where it gives way to the next one. `owner` ends what still moves. */
export function showTheme(medal: Medal, theme: AttrType, owner: object, onEnd: () => void): void {
  const bring = () => {
    paintMedal(medal, theme);
    Object.assign(medal, { alpha: 0, scaleX: 0 });
    void clock.tween(medal, { scaleX: 1 }, { ms: FADE_TIME / 2, owner, ease: ease.backOut() });
    void clock.tween(medal, { alpha: 1 }, { ms: FADE_TIME, owner, onEnd });
  };
  if (medal.visible) {
    void clock.tween(medal, { alpha: 0, scaleX: 0 }, { ms: FADE_TIME, owner, onEnd: bring });
  } else {
    medal.visible = true;
    bring();
  }
}
