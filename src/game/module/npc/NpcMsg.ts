import { MsgHandlerBase } from '#app/base/MsgHandlerBase';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { NpcActType } from '#protocol/enums/NpcActType';
import type { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import type { NpcRestoreType } from '#protocol/enums/NpcRestoreType';
import { RankType } from '#protocol/enums/RankType';
import type { ReplyFields } from '#protocol/routes';
import type { NpcData } from '#protocol/routes/npcHandler';
import { ownPlayer } from '#session/ownPlayer';
import type { NpcController } from './NpcController';
import type { NpcModel } from './NpcModel';

/** What a treat without an effect is told with. */
const noChange: Readonly<Partial<Record<NpcActType, TextId>>> = {
  [NpcActType.MOVIE]: TextId.filmDidNotMatter,
  [NpcActType.DINNER]: TextId.mealDidNotMatter,
};

/** Asks the server on behalf of the partners' screens, and takes the answers. */
export class NpcMsg extends MsgHandlerBase<NpcController, NpcModel> {
  reqNpcData(): void {
    this.m_control.sendPackFun('game.npcHandler.reqNpcData', {});
  }

  freshPos(): void {
    this.m_control.ask('game.npcHandler.freshPos', {});
  }

  addMod(type: NpcRestoreType): void {
    this.m_control.ask('game.npcHandler.addMod', { type });
  }

  /** Spends action points. What they were spent on begins when the server has taken them. */
  subMod(num: number, whenPaid: () => void): void {
    this.m_control.ask('game.npcHandler.subMod', { num }, whenPaid);
  }

  /** Action points are given for a day, and otherwise told at the login. */
  reqPoints(): void {
    this.m_control.sendPackFun('game.npcHandler.subMod', { num: 0 });
  }

  npcAct(type: NpcActType, id: number, npc_id: number, buff = 0): void {
    this.m_model.setMovieTips('');
    this.m_control.ask('game.npcHandler.npcAct', { type, id, npc_id, buff }, (reply) => this.retNpcAct(type, reply));
  }

  addLost(id: number): void {
    this.m_control.ask('game.npcHandler.addLost', { id });
  }

  backLost(id: number, npc: number): void {
    this.m_control.ask('game.npcHandler.backLost', { id, npc });
  }

  finishEvent(id: number, line_id: NpcEventLine): void {
    this.m_control.ask('game.npcHandler.finishEvent', { id, line_id });
  }

  reqNpcMatchList(): void {
    this.m_control.ask('match.matchHandler.reqMatchList', { type: RankType.Npc });
  }

  addNpcMatch(id: number, num: number): void {
    this.m_control.ask('match.matchHandler.addNpcMatch', { id, num });
  }

  override readonly replies: ReplyTable = {
    'game.npcHandler.reqNpcData': ({ npc, event, item }) => {
      this.m_model.setNpcData(npc);
      this.m_model.setNpcEvent(event);
      this.m_model.lostItems.setNpcItem(item);
      // Somebody may be in town already, or still, after a new login.
      if (!UIManager.getInstance().isShow(ScreenId.NpcMap)) return;
      this.showTown();
      EventCenter.event(EventName.NPC_UPDATE_FRIEND);
      EventCenter.event(EventName.NPC_UPDATE_MOOD);
    },
    'game.npcHandler.freshPos': ({ cur_road_blocks }) => {
      this.m_model.setNpcData(cur_road_blocks);
      this.showTown();
    },
    'game.npcHandler.addMod': ({ mod_num, mod_ex, flower }) => {
      GameUtil.flyTips(
        StringUtil.getInstance().getStringFormatByKey(TextId.actionPointsRegained, mod_num - ownPlayer().getNpcMood()),
      );
      ownPlayer().setNpcMoodExp(mod_ex);
      ownPlayer().setFlower(flower);
      this.setPoints(mod_num);
    },
    'game.npcHandler.subMod': ({ mod_num }) => this.setPoints(mod_num),
    'game.npcHandler.addLost': ({ cur_road_blocks: { id } }) => {
      const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PARTNER_LOST, id);
      if (row) this.m_model.lostItems.addLostItem(row);
      EventCenter.event(EventName.NPC_ADD_LOST, id);
    },
    'game.npcHandler.backLost': ({ npc, item }) => {
      const isHers = npc.num > this.m_model.getFavour(npc.npc_id);
      if (isHers) this.m_model.lostItems.removeLostItem(item.id);
      this.m_model.updateNpcData(npc);
      EventCenter.event(EventName.NPC_BACK_LOST, isHers);
      EventCenter.event(EventName.NPC_UPDATE_FRIEND);
    },
    'game.npcHandler.finishEvent': ({ cur_road_blocks: event }) => {
      this.m_model.completeEvent(event);
      if (event.type !== NpcEventType.Fetter) return;
      UIManager.getInstance().open(ScreenId.NpcRewardTips, null, this.m_model.getFetterById(event.npc_id) ?? undefined);
    },
    'match.matchHandler.reqMatchList': ({ type, list }) => {
      if (type === RankType.Npc) this.m_model.setRankData(list);
    },
    'match.matchHandler.addNpcMatch': ({ list, flower }) => {
      this.m_model.updateRank(list);
      ownPlayer().setFlower(flower);
    },
  };

  private showTown(): void {
    this.m_model.refreshCurEvent();
    EventCenter.event(EventName.NPC_REFRESH_MAP);
  }

  private retNpcAct(
    act: NpcActType,
    { mod_num, flower, cur_road_blocks }: ReplyFields<'game.npcHandler.npcAct'>,
  ): void {
    ownPlayer().setFlower(flower);
    this.checkNpcNum(act, cur_road_blocks);
    this.m_model.updateNpcData(cur_road_blocks);
    this.setPoints(mod_num);
    // What takes a while shows its outcome when it is over.
    const isOver = act === NpcActType.LIWU || act === NpcActType.LIAOTIAN;
    if (isOver) EventCenter.event(EventName.NPC_UPDATE_FRIEND);
  }

  /** Tells what an act has changed between the two: after a film or a dinner later, else at once. */
  private checkNpcNum(act: NpcActType, { npc_id, num }: NpcData): void {
    const name = this.m_model.getNpcById(npc_id)?.name ?? '';
    const gain = num - this.m_model.getFavour(npc_id);
    const unchanged = noChange[act];
    if (unchanged)
      this.m_model.setMovieTips(
        gain ? favourText(name, gain) : StringUtil.getInstance().getStringFormatByKey(unchanged, name),
      );
    else if (gain) GameUtil.flyTips(favourText(name, gain));
  }

  private setPoints(points: number): void {
    ownPlayer().setNpcMood(points);
    EventCenter.event(EventName.NPC_UPDATE_MOOD);
  }
}

/** How a partner's favour has changed. */
export const favourText = (name: string, gain: number): string =>
  StringUtil.getInstance().getStringFormatByKey(gain > 0 ? TextId.favourRose : TextId.favourFell, name, Math.abs(gain));
