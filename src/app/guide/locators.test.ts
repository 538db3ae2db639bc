import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { describe, expect, test, vi } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { nodeAt, stage } from '#engine';
import { BattleController } from '#game/module/battle/BattleController';
import { CardController } from '#game/module/card/CardController';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { HomeController } from '#game/module/home/HomeController';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { buildOf } from '#server/state/room';
import { UserController } from '#session/UserController';
import type { GuideItem } from './GuideItem';
import { beginnersGuides, featureGuides } from './guides';

const PHONE = 20003;
const phone = () => ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', PHONE);

/** The screens that paths begin with, what they are opened with, and what has to happen before. */
const screens: Record<string, { id: ScreenId; args?: () => unknown[]; prepare?: (play: Play) => void }> = {
  Home: { id: ScreenId.Home },
  Decoration: { id: ScreenId.Decoration },
  Working: { id: ScreenId.Working },
  StudyUse: { id: ScreenId.StudyUse, args: () => [phone()] },
  StudyUp: { id: ScreenId.StudySpeedUp, args: () => [true] },
  Clothes: { id: ScreenId.Clothes },
  GuideOut: { id: ScreenId.GuideOut },
  OutEnd: { id: ScreenId.OutEnd },
  Daily: { id: ScreenId.Daily },
  Transcript: { id: ScreenId.Transcript },
  Battle: { id: ScreenId.Battle, prepare: beginMatch },
  BattleSelect: { id: ScreenId.BattleSelectCard, prepare: beginMatch },
  Pk: { id: ScreenId.Pk },
  Specialty: { id: ScreenId.Specialty },
  SelectCourse: { id: ScreenId.SpecialtySelectCourse },
  SelectFriend: { id: ScreenId.SpecialtySelectFriend },
  Train: { id: ScreenId.SpecialtyTrain },
};

type Play = (seconds: number) => void;

/** The first match, up to the moment at which the player has his cards. */
function beginMatch(play: Play): void {
  const battle = BattleController.getInstance();
  CardController.getInstance().reqCardData();
  battle.readyBattleWithNpc(tables.event_pk.get(101)!);
  play(1);
  battle.getBattleDirector().onBattleReady();
}

const items = [...beginnersGuides.values(), ...featureGuides.values()].flat();
const located = items.flatMap(({ id, locator }) => (locator ? [{ id, path: locator }] : []));

/** Somebody who owns the toy phone, at home. */
async function comeHome(): Promise<Play> {
  const { player, play } = await startBesideServer([1]);
  Object.assign(buildOf(player, PHONE)!, { buy: 1, lv: 1 });
  // The build takes the places of things from the drawings; here all stand in the same one.
  const place = { img: 'thing.png', img_size: '100:100', coordinate: '0,0' };
  const things = tables.decorate_type.map((row) => ({ ...row, ...place }));
  ConfigManager.getInstance().addTable(ConfigTable.DECORATE_TYPE, things);
  const { UI_Main, UI_Guide } = UILayers.getInstance();
  stage.root.addChild(UI_Main, UI_Guide);
  UserController.getInstance().startReqEveryInfo();
  HomeController.getInstance().enterRoom();
  return play;
}

describe('every control that a guide points at is where it says', () => {
  test.for(located)('$id: $path', async ({ path }, { skip }) => {
    const play = await comeHome();
    const { id, args, prepare } = screens[path.split(/[/>]/)[0]!.trim()]!;
    skip(!UIManager.getInstance().getView(id), 'The screen is still to come.');
    if (id === ScreenId.Decoration) {
      const page = path.includes('item1 >') ? DecorationPage.Study : DecorationPage.Bedroom;
      DecorationController.getInstance().getModel().setPageIndex(page);
    }
    prepare?.(play);
    if (!UIManager.getInstance().isShow(id)) UIManager.getInstance().open(id, null, ...((args?.() ?? []) as []));
    if (path.endsWith('emergencyGuide'))
      EventCenter.event(EventName.NewGuideEvent, [{ word: TextId.guestsAreHere } as GuideItem]);
    await vi.waitFor(() => {
      play(0.2);
      const { width, height } = nodeAt(path);
      expect(Math.min(width, height)).toBeGreaterThan(20);
    });
  });
});
