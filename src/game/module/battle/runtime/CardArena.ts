import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { type Box, clock, ease, type View } from '#engine';
import type { Card } from '#game/module/card/runtime/Card';
import { squash } from '#game/uicustom/squash';
import { CardAtkType } from '#protocol/enums/CardAtkType';
import { CardFace } from '#protocol/enums/CardFace';
import type { BattleUI } from '#ui/skin/battle/BattleUI';

const LIFT = { height: 24, ms: 120 };
const CARD_DELAY = 200;
const CARD_MOVE_TIME = 600;
/** A card that lies down gives way a little. */
const LANDING = [
  [1.06, 0.94],
  [1, 1],
] as const;
const LANDING_TIME = 70;
const BATTLE_MOVE_TIME = 300;
const ATTACK_MOVE_TIME = 600;

type Marker = `sp${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;

/** Where a side's card lies, meets the other one and begins, and where the side is struck. */
interface Places {
  lies: Marker;
  clashes: Marker;
  isStruck: Marker;
  explodes: Marker;
}

const ENEMY_CARD_START_POS = 'sp3';
const EXPLODE_CENTER = 'sp8';
const places = {
  self: { lies: 'sp1', clashes: 'sp4', isStruck: 'sp6', explodes: 'sp9' },
  enemy: { lies: 'sp2', clashes: 'sp5', isStruck: 'sp7', explodes: 'sp10' },
} as const satisfies Record<string, Places>;

export type Side = keyof typeof places;

/** The two cards of a round, from the hand to the blow. */
export class CardArena {
  /** `owner` ends whatever still moves. */
  constructor(
    private readonly ui: View<typeof BattleUI>,
    private readonly owner: object,
  ) {}

  get cards(): Record<Side, Card> {
    const { selfCard, enemyCard } = this.ui.TOP_LEFT;
    return { self: selfCard, enemy: enemyCard };
  }

  /** What the two cards strike with at this moment. */
  get attacks(): [own: number, enemy: number] {
    return [this.cards.self.getActualAtk(), this.cards.enemy.getActualAtk()];
  }

  clear(): void {
    this.cards.self.visible = this.cards.enemy.visible = false;
  }

  /** The player's card leaves the hand. One that was made stronger keeps its strength. */
  layOwn(id: number, held: Card | null): void {
    const card = this.cards.self;
    card.init(id, CardFace.Open, true, held?.getAtkType() ?? CardAtkType.Normal);
    if (held) card.position.copyFrom(middleOf(held, this.ui.TOP_LEFT));
    const lift = { ms: LIFT.ms, owner: this.owner, add: true, ease: ease.quadOut };
    void clock.tween<Card>(card, { y: -LIFT.height }, lift);
    this.glide('self');
  }

  layEnemys(id: number): void {
    const card = this.cards.enemy;
    card.init(id, CardFace.Close, true, CardAtkType.Weaken);
    card.position.copyFrom(this.placeOf(ENEMY_CARD_START_POS));
    this.glide('enemy');
  }

  private glide(side: Side): void {
    const card = this.cards[side];
    card.visible = true;
    const onEnd = () => void squash(card, LANDING, LANDING_TIME, [1, 1]);
    const pace = { ms: CARD_MOVE_TIME, delay: CARD_DELAY, owner: this.owner, ease: ease.sineInOut, onEnd };
    void clock.tween<Card>(card, this.placeOf(places[side].lies), pace);
  }

  /** The cards rush together. */
  clash(onEnd: () => void): void {
    for (const side of ['self', 'enemy'] as const) {
      const { x } = this.placeOf(places[side].clashes);
      void clock.tween<Card>(this.cards[side], { x }, { ms: BATTLE_MOVE_TIME, owner: this.owner, ease: ease.backIn() });
    }
    const { imgAttr } = this.ui.MIDDLE_CENTER;
    const meet = () => {
      this.explode(EXPLODE_CENTER);
      void clock.tween(imgAttr, { y: -8 }, { ms: 90, add: true, times: 2, yoyo: true });
    };
    clock.after(BATTLE_MOVE_TIME, meet, this.owner);
    clock.after(2 * BATTLE_MOVE_TIME, onEnd, this.owner);
  }

  strike(attacker: Side, attacked: Side, onEnd: () => void): void {
    const pace = { ms: ATTACK_MOVE_TIME, owner: this.owner, ease: ease.backInOut(), onEnd };
    void clock.tween<Card>(this.cards[attacker], this.placeOf(places[attacked].isStruck), pace);
  }

  /** The blow is seen, and the card goes back to its place. */
  hit(attacker: Side, attacked: Side, onEnd: () => void): void {
    this.explode(places[attacked].explodes);
    void clock.tween(this.ui.MIDDLE_CENTER, { x: 7 }, { ms: 40, add: true, times: 4, yoyo: true });
    const pace = { ms: ATTACK_MOVE_TIME, owner: this.owner, ease: ease.circOut, onEnd };
    void clock.tween<Card>(this.cards[attacker], this.placeOf(places[attacker].lies), pace);
  }

  private explode(at: Marker): void {
    const { TOP_LEFT, MIDDLE_CENTER } = this.ui;
    TOP_LEFT.aniExplode.position.copyFrom(TOP_LEFT.toLocal({ x: 0, y: 0 }, MIDDLE_CENTER[at]));
    TOP_LEFT.aniExplode.play();
    AudioManager.getInstance().playSound(SoundName.HURT);
  }

  /** Where a card's middle is when the card lies at a marker. */
  private placeOf(marker: Marker): { x: number; y: number } {
    const { width, height } = this.cards.self;
    const { x, y } = this.ui.TOP_LEFT.toLocal({ x: width / 2, y: height / 2 }, this.ui.MIDDLE_CENTER[marker]);
    return { x, y };
  }
}

const middleOf = (card: Box, inside: Box) => inside.toLocal({ x: card.width / 2, y: card.height / 2 }, card);
