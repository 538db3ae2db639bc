import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { isSuccess } from '#protocol/isSuccess';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { OUTFIT, SignModel } from './SignModel';

/** Signing in day by day. */
export class SignController extends BaseController {
  override readonly model: SignModel = new SignModel(this);

  getModel(): SignModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.userHandler.reqSign') this.retSign(body);
  }

  reqSign(): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.userHandler.reqSign', {});
  }

  /** The present comes by push. */
  private retSign(reply: Reply<'game.userHandler.reqSign'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) {
      GameUtil.flyTipsByKey(208);
      return;
    }
    const user = UserController.getInstance().getUserInfo();
    user.setSignDay(reply.sign_day);
    user.setSignTime(reply.sign_time);
    const present = this.model.getTodaySignCfg();
    if (present?.type === OUTFIT) showOutfit(present.data);
  }
}

/** An outfit comes with a story; one that has none is named. */
function showOutfit(id: number): void {
  const tables = ConfigManager.getInstance();
  const outfit = tables.getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, id);
  const story = outfit && tables.getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, outfit.illustration_id);
  if (story) UIManager.getInstance().open(ScreenId.OutStory, null, story);
  else if (outfit) GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(295, outfit.name));
}
