/*
 * Sends the requests of the family's log and puts the answers into NoticeModel. The request
 * methods return nothing; views learn of a result through the events that the model fires.
 */
import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ownPlayer } from '#session/ownPlayer';
import { NoticeModel } from './NoticeModel';

/** The family's log. */
export class NoticeController extends BaseController {
  override readonly model: NoticeModel = new NoticeModel(this);

  getModel(): NoticeModel {
    return this.model;
  }

  reqNoticeData(): void {
    this.sendPackFun('match.matchHandler.reqNoticeData', {});
  }

  /** Cheers for the next letter. */
  addNotice(id: number): void {
    this.ask('match.matchHandler.addNotice', { id });
  }

  getNoticeReward(nid: number): void {
    this.ask('game.sumHandler.getNoticeReward', { nid });
  }

  protected override readonly replies: ReplyTable = {
    'match.matchHandler.reqNoticeData': ({ data }) => this.model.initData(data),
    'match.matchHandler.addNotice': ({ data, flower }) => {
      // initData replaces all the counts, so the answer must hold those of every letter, not just
      // the one cheered for.
      this.model.initData(data);
      // This is the new total, not the price, so nothing is subtracted here.
      ownPlayer().setFlower(flower);
      GameUtil.flyTipsByKey(TextId.updateWasUrged);
    },
    'game.sumHandler.getNoticeReward': ({ data }) => this.model.addNoticeReward(data.nid),
  };
}
