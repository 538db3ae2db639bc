import { Singleton } from '#app/base/Singleton';
import { md5 } from '#app/common/hashes';
import { makerServices, unheard } from '#platform/miniGame/makerServices';
import { PlatformManager } from '#platform/PlatformManager';
import { settings } from '#platform/settings';
import { callShell } from '#platform/shell/AppExt';
import { ownPlayer } from './ownPlayer';
import { ReportEvent } from './ReportEvent';

type Report = Readonly<Record<string, string | number | undefined>>;

const PATIENCE_MS = 10_000;
/** Watching a video to its end is reported under the number of the video and this. */
const WATCHED = 100;

/**
 * Tells the host, or the shell that the game runs in, how far players get. Elsewhere nobody asks, and nothing is sent.
 * Nobody waits for an answer, and a report that fails is lost.
 */
export class EventReporter extends Singleton {
  sendEvent(event: ReportEvent, dataId = 0): void {
    const { openid, reportsToMaker } = PlatformManager.getInstance().getSdk();
    if (reportsToMaker) {
      makerServices()?.specialEvent({ event_id: event, data_id: dataId || '', openid }, unheard);
      this.reportAdvert(event, dataId);
    } else {
      callShell((shell) => shell.statEvent(event));
    }
  }

  sendEventStr(text: string): void {
    const host = PlatformManager.getInstance().getSdk();
    if (host.reportsToMaker) host.clientAd(text);
    else callShell((shell) => shell.statEvent(text));
  }

  /** After a login: tells of a newly registered player. */
  sendRegister(): void {
    const user = ownPlayer();
    if (user.getNewUser()) callShell((shell) => shell.regeisterEvent(user.account || ''));
  }

  /** On entering home. */
  sendLogin(): void {
    const user = ownPlayer();
    callShell((shell) => shell.loginEvent(user.account || ''));
  }

  /** Tells the reporting service who plays, signed with the deployment's key. */
  sendApilogin(ignoreActive = 1): void {
    const { openid, appid, combine_channel } = PlatformManager.getInstance().getSdk();
    const player = { openid, game_identify: appid, time: Date.now() };
    this.post('game/openid_report', {
      ...player,
      channel_identify: combine_channel,
      ignore_active: ignoreActive,
      sign: md5(this.getParams(player) + settings.reportKey),
    });
  }

  /** A report as a form, its keys in order, without what is empty or 0. The service expects the values as they are. */
  getParams(report: Report | undefined): string {
    return Object.entries(report ?? {})
      .filter(([, value]) => value)
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([key, value]) => `${key}=${value}`)
      .join('&');
  }

  private reportAdvert(event: ReportEvent, dataId: number): void {
    const adverts: Partial<Record<ReportEvent, [name: string, id: number]>> = {
      [ReportEvent.Ad]: ['video', dataId],
      [ReportEvent.AdComplete]: ['video', dataId + WATCHED],
      [ReportEvent.Banner]: ['banner', 0],
      [ReportEvent.BannerClick]: ['banner', 1],
    };
    const advert = adverts[event];
    if (!advert) return;
    const [event_name, id] = advert;
    const { appid, openid } = PlatformManager.getInstance().getSdk();
    const event_params = JSON.stringify({ id, openid });
    this.post('client/report', { game_identify: appid, time: Date.now(), event_name, event_params });
  }

  /** Nothing leaves the game until a deployment has set an address and a key. */
  private post(path: string, report: Report): void {
    if (!settings.reportAddress || !settings.reportKey) return;
    fetch(settings.reportAddress + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: this.getParams(report),
      signal: AbortSignal.timeout(PATIENCE_MS),
    }).catch(() => console.warn('A report was lost.'));
  }
}
