import { BEAR_SUIT } from '#protocol/guideGoods';
import type { ClothesRecord } from '#protocol/routes/clothesHandler';
import type { Game } from '../driver/Game';
import type { ScreenName } from '../driver/pageSide';
import { screensOverHome } from './home';
import { followMatchGuide, isMatchExplained, playRounds, playToTheEnd } from './matches';

/** The finger on each screen that a task leads to. */
const fingers: Partial<Record<string, string>> = {
  Working: 'Working > spDir',
  Decoration: 'Decoration > finger',
  StudyDetail: 'Study > spFinger',
  StudyUse: 'StudyUse > spFinger',
  GiftDetail: 'GiftDetail > spFinger',
  FriendIndexLayer: 'FriendIndexLayer > finger',
  Circle: 'Circle > finger',
  TurnTable: 'Turntable > finger',
  NewTurnTable: 'NewTurntable > finger',
  Pk: 'Pk > finger',
};

/** A player who does what the current task asks and taps where the finger points. */
export class TaskFollower {
  /** The tasks whose rewards he has taken. */
  readonly done: string[] = [];

  constructor(private readonly game: Game) {}

  /** Takes what he has earned, then does something for the next task. What is too dear has to wait. */
  async goOn(): Promise<void> {
    const { game } = this;
    await game.tap('Home > viewMon');
    await game.screen('MainTask');
    while ((await game.text('MainTask > btnGet')) === '领取') if (!(await this.claim())) return;

    const [, num, target] = /(\d+)\/(\d+)/.exec(await game.text('MainTask > labProcess')) ?? [];
    await this.press();
    await game.closed('MainTask');
    const screen = await game.until('the task leads somewhere', async () => {
      const { screens, busy } = await game.state();
      return !busy && (screens.find((name) => name !== 'Home') as ScreenName | undefined);
    });
    await game.passTime(600, 100);
    if (screen === 'Clothes') await this.dress();
    else await this.followFinger(screen, Number(target) - Number(num));
    if (screen === 'GiftDetail') await this.unpack();
    if (screen === 'FriendIndexLayer') await this.greet();
    if (screen === 'Circle') await this.comment();
    if (screen === 'Pk') await this.fight();
    await game.dismiss(screen);
    await game.open('Home');
    await game.passTime(600, 100);
  }

  /** In what his grandfather brings, who comes when he finds the child at home. */
  private async dress(): Promise<void> {
    const wardrobe = await this.game.section<ClothesRecord[]>('wardrobe');
    const isThere = wardrobe.some(({ clothes_id, own }) => clothes_id === BEAR_SUIT && own);
    if (isThere) await this.game.tap(`Clothes > item${BEAR_SUIT} / btnUse`);
  }

  /** Presses the task's button, over which a photo from the last trip may have come. */
  private async press(): Promise<void> {
    const { game } = this;
    for (const screen of await screensOverHome(game)) if (screen !== 'MainTask') await game.dismiss(screen);
    await game.tap('MainTask > btnGet');
  }

  /** Takes a reward. Tells whether the next task shows, and not a guide to what the reward has opened. */
  private async claim(): Promise<boolean> {
    const { game } = this;
    const title = await game.text('MainTask > labTitle');
    const isOver = (title: string) => {
      const label = window.game.findNode('MainTask > labTitle') as unknown as { text: string } | undefined;
      return label?.text !== title;
    };
    await this.press();
    await game.until('the next task shows', () => game.page.evaluate(isOver, title));
    this.done.push(title);
    const screens = await screensOverHome(game);
    if (!screens.includes('MainTask')) return false;
    // Where there is a store, it has an offer for beginners now.
    for (const screen of screens) if (screen !== 'MainTask') await game.dismiss(screen);
    return true;
  }

  private async followFinger(screen: ScreenName, missing: number): Promise<void> {
    const place = await this.game.placeOf(await this.pointer(screen));
    const isWheel = screen === 'TurnTable' || screen === 'NewTurnTable';
    // Work goes up by one level after another, and a wheel turns again; other screens close when they have sold something.
    for (let i = 0; i < (isWheel || screen === 'Working' ? missing : 1); i++) {
      await this.game.tapAt(place);
      await this.game.passTime(400, 100);
      if (isWheel) await this.takePrize(screen);
    }
  }

  /** What shows him where to tap. Nothing points at an opponent any more when a guide has just done so. */
  private async pointer(screen: ScreenName): Promise<string> {
    const { game } = this;
    const finger = fingers[screen] ?? `a finger on ${screen}`;
    if (screen !== 'Pk') return finger;
    const opponent = 'Pk > btnBattle';
    return game.until('there is an opponent', async () => {
      if (await game.isVisible(finger)) return finger;
      return (await game.canTap(opponent)) && opponent;
    });
  }

  /** Waits until the wheel stands still, and puts away what shows the prize. */
  private async takePrize(wheel: ScreenName): Promise<void> {
    const { game } = this;
    await game.passTime(5000, 100);
    for (const screen of await screensOverHome(game)) if (screen !== wheel) await game.dismiss(screen);
  }

  /** Greets the first family that lives near. */
  private async greet(): Promise<void> {
    const { game } = this;
    await game.tap('FriendAddFriend > near > btnGo');
    await game.passTime(400, 100);
    await game.dismiss('FriendAddFriend');
  }

  /** Says something, where he was asked for more than a like. */
  private async comment(): Promise<void> {
    const { game } = this;
    if (!(await game.state()).screens.includes('CircleWriteComment')) return;
    await game.type('CircleWriteComment > inputName', '真可爱！');
    await game.tap('CircleWriteComment > btnConfirm');
    await game.closed('CircleWriteComment');
  }

  private async fight(): Promise<void> {
    await this.game.screen('Battle');
    if (await isMatchExplained(this.game)) {
      await playToTheEnd(this.game);
    } else {
      await followMatchGuide(this.game);
      await playRounds(this.game);
    }
    await this.game.dismiss('BattleResult');
  }

  /** Pays with flowers and opens the present. */
  private async unpack(): Promise<void> {
    const { game } = this;
    await game.tap('FlowerCost > btnConfirm');
    await game.screen('GiftReward');
    await game.waitFor('GiftReward > spContinue');
    await game.tap('GiftReward > bgMask');
    await game.waitFor('GiftReward > imgContinue');
    await game.tap('GiftReward > panel');
    await game.closed('GiftReward');
  }
}
