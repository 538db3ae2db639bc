import { type Packet, PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { UserController } from '#session/UserController';
import type { NetSurroundings } from './NetSurroundings';

/** The connection's place in the real game. */
export const gameSurroundings: NetSurroundings = {
  receive: (route, body) => PacketManager.getInstance().dispatchPacket(...([route, body] as unknown as Packet)),
  stopSession: () => UserController.getInstance().relogin(),
  login: () => UserController.getInstance().connectToGate(),
  showBusy: () => LoadingIndicator.getInstance().showLoading(),
  hideBusy: () => LoadingIndicator.getInstance().hideLoading(),
  alert: (text, confirm) => GameUtil.showAlertByKey(ComTipsView.OK, text, confirm),
  text: (id) => GameUtil.getDictionaryByKey(id),
};
