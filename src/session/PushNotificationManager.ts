import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { NetClient } from '#net/NetClient';
import { PushFlag } from '#protocol/enums/PushFlag';

const CHECK = 'match.matchHandler.checkPush';
const UPDATE = 'match.matchHandler.addPush';
/** Kind of device, as the server counts them. */
const TYPE = 1;

/** Tells the server where to send notices while the player is away. Only devices with a token have such a place. */
export class PushNotificationManager extends Singleton {
  /** Set by the host that has one. Whoever knows it can write to the player. */
  token = '';
  private nStyle = PushFlag.UN_TOKEN;
  private bTurn = false;

  getStyle(): PushFlag {
    return this.nStyle;
  }

  getTurn(): boolean {
    return this.bTurn;
  }

  getToken(): string {
    return this.token;
  }

  /** Asks whether the server knows this device; if it doesn't, it is told. */
  sendNotificationCheck(): void {
    NetClient.getInstance().Request(CHECK, {});
  }

  sendNotificationData(flag: PushFlag): void {
    const token = this.getToken();
    if (!token) {
      this.nStyle = PushFlag.UN_TOKEN;
      this.bTurn = false;
      return;
    }
    this.nStyle = flag;
    NetClient.getInstance().Request(UPDATE, { token, type: TYPE, flag });
  }

  /** These replies come here, past the game's dispatcher. */
  getModuleCB(route: string): boolean {
    return route === CHECK || route === UPDATE;
  }

  dispatchPacket(route: string, { flag = PushFlag.UN_TOKEN }: { flag?: PushFlag }): void {
    if (route === CHECK && flag === PushFlag.UN_TOKEN) {
      this.sendNotificationData(PushFlag.OPEN_AND_TOKEN);
      return;
    }
    if (route === UPDATE) this.nStyle = flag;
    this.bTurn = flag === PushFlag.OPEN_AND_TOKEN;
    EventCenter.event(EventName.PushStateChange);
  }
}
