import { type Box, clock, ease, type Image } from '#engine';
import type { OneByOneLabel } from '#game/uicustom/OneByOneLabel';
import type { BattlePlayerInfo } from '../BattlePlayerInfo';
import type { BattleHpBar } from './BattleHpBar';

interface Parts {
  person: Image;
  bubble: Box;
  line: OneByOneLabel;
  hpBar: BattleHpBar;
}

const NOD = { every: 240, down: 3, ms: 90 };
/** How far a head goes back when words hit home. */
const RECOIL = { way: 14, there: 90, back: 260 };

/** Somebody at the fence: face, words and hit points. */
export class BattleSide {
  constructor(
    private readonly info: BattlePlayerInfo,
    private readonly parts: Parts,
  ) {}

  beAtEase(): void {
    this.parts.person.skin = this.info.normalAvatarUrl;
  }
  lookHurt(): void {
    this.parts.person.skin = this.info.injuredAvatarUrl;
  }
  lookProud(): void {
    this.parts.person.skin = this.info.talkAvatarUrl;
  }

  /** Says something, letter by letter and nodding along. */
  say(words: string, onEnd: () => void): void {
    const { person, bubble, line } = this.parts;
    bubble.visible = line.visible = true;
    bubble.alpha = line.alpha = 1;
    bubble.scale.set(0.7);
    void clock.tween(bubble.scale, { x: 1, y: 1 }, { ms: 160, ease: ease.backOut() });
    clock.every(NOD.every, this.nod, person);
    line.showEffect(words, () => {
      clock.cancel(person, this.nod);
      onEnd();
    });
  }

  private readonly nod = (): void => {
    void clock.tween(this.parts.person, { y: NOD.down }, { ms: NOD.ms, add: true, times: 2, yoyo: true });
  };

  beSilent(): void {
    this.parts.bubble.visible = this.parts.line.visible = false;
  }

  /** Words have hit home. */
  beHit(): void {
    const { person, hpBar } = this.parts;
    this.lookHurt();
    hpBar.setValue(this.info.hp);
    const away = { y: -RECOIL.way };
    const back = { y: RECOIL.way };
    void clock.tween(person, away, { ms: RECOIL.there, add: true, ease: ease.quadOut });
    void clock.tween(person, back, { ms: RECOIL.back, delay: RECOIL.there, add: true, ease: ease.sineInOut });
  }

  /** Drums on the fence while the other one thinks. */
  drum(): void {
    const hop = { ms: 75, add: true, times: 4, yoyo: true, ease: ease.quadOut };
    void clock.tween(this.parts.person, { y: -4 }, hop);
  }
}
