import { expect, test, vi } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { tap } from '#engine/testing';
import { CardController } from '#game/module/card/CardController';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { startBesideServer } from '#session/testing/besideServer';
import { BattleController } from './BattleController';
import { BLANK_CARD_ID } from './battleRules';

/** About physique. */
const MATCH = tables.event_pk.get(101)!;

async function begin(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer(record);
  CardController.getInstance().reqCardData();
  const battle = BattleController.getInstance();
  const reports = { match: vi.fn(), challenge: vi.fn() };
  battle.reports = reports;
  return { ...game, battle, reports, model: battle.getModel(), director: battle.getBattleDirector() };
}

test('another parent is as strong as the player, who gets the cards that he owns', async () => {
  const { battle, model } = await begin();
  battle.readyBattleWithNpc(MATCH);
  const [self, enemy] = [model.getSelfInfo()!, model.getEnemyInfo()!];
  expect([self.hp, enemy.hp]).toEqual([MATCH.npc_hp, MATCH.npc_hp]);
  expect(self.cardData.slice(0, 5).sort((a, b) => a - b)).toEqual([4, 5, 17, 29, 41]);
  expect(self.cardData.slice(5)).toEqual([BLANK_CARD_ID, BLANK_CARD_ID]);
  expect([enemy.name, self.name]).toEqual(['王阿姨', '妈妈']);
  expect(model.getBattleAttrType()).toBe(AttrType.Physical);
});

test('the first battle is about wisdom, and its first change of hand brings cards for that', async () => {
  const { battle, model } = await begin({ guide_func: (2 ** 14 - 1) & ~GuideStep.FuncGuidePk });
  battle.readyBattleWithNpc(MATCH);
  expect(model.getBattleAttrType()).toBe(AttrType.Wisdom);
  expect(model.getSelfInfo()!.cardData.slice(0, 5)).toEqual([4, 5, 17, 29, 41]);
  // The first of the new cards strikes with 5.
  expect([model.getSelfInfo()!.hp, model.getEnemyInfo()!.hp]).toEqual([15, 15]);
  battle.refreshSelfCardData();
  expect(model.getSelfInfo()!.cardData.slice(0, 5)).toEqual([6, 7, 9, 10, 12]);
  expect(model.getChangeNum()).toBe(2);
});

test.each([
  { child: { exp: 3650, sex: 1 }, hp: 85, picture: 'npc/ba_normal.jpg' },
  { child: {}, hp: 100, picture: 'npc/mom_normal.jpg' },
])('a player’s child has the strength of its age: $hp', async ({ child, hp, picture }) => {
  const { battle, model } = await begin({ exp: 0 });
  battle.readyBattleWithPlayer({ id: 7, name: '一个很长很长的名字', cards: [{ card_id: 4 }], ...child });
  expect(model.getEnemyInfo()).toMatchObject({ hp, name: '一个很长很...', normalAvatarUrl: picture });
  expect(model.getEnemyInfo()!.cardData).toEqual([4, 42, 42, 42, 42]);
  expect(model.getSelfInfo()!.hp).toBe(15);
});

test('who has used up his free hands pays for the next one', async () => {
  const { battle, model, director, play, node, player } = await begin({ flower: 5 });
  battle.readyBattleWithNpc({ ...MATCH, pre_war_talk: '', pre_war_talk_mine: '' });
  play(5);
  expect(UIManager.getInstance().isShow(ScreenId.BattleSelectCard)).toBe(true);
  for (let change = 0; change < 3; change++) {
    director.onChangeCard();
    play(1.1);
  }
  expect([model.getChangeNum(), player.record.flower]).toEqual([0, 5]);
  director.onChangeCard();
  play(1);
  expect(UIManager.getInstance().isShow(ScreenId.FlowerCost)).toBe(true);
  expect(player.record.flower).toBe(5);
  tap(node('btnConfirm'));
  play(1);
  expect(player.record.flower).toBe(3);
});

test.each([
  { canRecord: false, outcome: BattleOutcome.Lose, double: 0 },
  { canRecord: false, outcome: BattleOutcome.Win, double: 1 },
  { canRecord: true, outcome: BattleOutcome.Win, isShared: true, double: 2 },
  { canRecord: true, outcome: BattleOutcome.Win, isShared: false, double: 1 },
])(
  'recorded: $canRecord, shared: $isShared, a match with outcome $outcome is reported as $double',
  async ({ canRecord, outcome, isShared, double }) => {
    const { battle, director, reports } = await begin();
    PlatformManager.getInstance().getSdk().canRecord = canRecord;
    battle.readyBattleWithNpc(MATCH);
    director.setBattleResult(outcome);
    const open = vi.spyOn(UIManager.getInstance(), 'open').mockReturnValue(undefined);
    battle.exitBattle();
    const onShared = open.mock.lastCall?.at(3) as unknown as (isShared: boolean) => void;
    if (isShared !== undefined) onShared(isShared);
    expect(reports.match.mock.calls).toEqual([[double]]);
  },
);

test('who loses against another child is shown so, and the match is over', async () => {
  const { battle, director, reports, play } = await begin();
  battle.readyBattleWithPlayer({ id: 1, name: '小华家', exp: 800, cards: [] });
  battle.enterBattle();
  play(2);
  director.setBattleResult(BattleOutcome.Lose);
  battle.exitBattle();
  play(1);
  expect(reports.challenge.mock.calls).toEqual([[BattleOutcome.Lose, 1]]);
  const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
  expect([isOpen(ScreenId.Battle), isOpen(ScreenId.BattleResult)]).toEqual([false, true]);
});

test('automatic play ends with its match', async () => {
  const { battle, model } = await begin();
  model.setIsInAutoBattle(true);
  battle.readyBattleWithNpc(MATCH);
  expect(model.getIsInAutoBattle()).toBe(false);
});
