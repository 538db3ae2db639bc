import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { NoticeController } from '#game/module/notice/NoticeController';
import { isSuccess } from '#protocol/isSuccess';
import { SummaryModel } from './SummaryModel';

/** Yearly summaries of the child’s life. */
export class SummaryController extends BaseController {
  override readonly model: SummaryModel = new SummaryModel(this);

  getModel(): SummaryModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.sumHandler.reqSumData' && isSuccess(body)) {
      this.model.setYears(body.data);
      NoticeController.getInstance().getModel().initNoticeReward(body.data2);
    }
  }

  reqSumData(): void {
    this.sendPackFun('game.sumHandler.reqSumData', {});
  }
}
