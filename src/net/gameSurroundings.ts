import { type Packet, PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { putIntoOwnScript } from '#app/language/serverTexts';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { AnalyticsReporter } from '#session/AnalyticsReporter';
import { PushNotificationManager } from '#session/PushNotificationManager';
import { UserController } from '#session/UserController';
import type { NetSurroundings } from './NetSurroundings';

const dispatch = (route: string, body: object | number) =>
  PacketManager.getInstance().dispatchPacket(...([route, body] as unknown as Packet));

/** The connection's place in the real game. */
export const gameSurroundings: NetSurroundings = {
  receive(route, body) {
    if (typeof body === 'object') putIntoOwnScript(body);
    dispatch(route, body);
  },
  answer(route, body) {
    putIntoOwnScript(body);
    const notices = PushNotificationManager.getInstance();
    if (notices.getModuleCB(route)) {
      notices.dispatchPacket(route, body);
      return;
    }
    AnalyticsReporter.Ins.PacketHandler(route, body, false);
    dispatch(route, body);
    AnalyticsReporter.Ins.PacketHandler(route, body, true);
  },
  forgetAsked: () => PacketManager.getInstance().forgetAsked(),
  stopSession: () => UserController.getInstance().relogin(),
  login: () => UserController.getInstance().connectToGate(),
  showBusy() {
    // Whoever still holds it waits for an answer that got lost with the line.
    LoadingIndicator.getInstance().hideLoading();
    LoadingIndicator.getInstance().showLoading();
  },
  hideBusy: () => LoadingIndicator.getInstance().hideLoading(),
  alert: (text, confirm) => GameUtil.showAlertByKey(ComTipsView.OK, text, confirm),
  text: (id) => GameUtil.getDictionaryByKey(id),
};
