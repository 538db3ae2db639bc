/** An answer of the maker's script. Some hosts have it say `err_code`, others `code`; 1 is a success. */
export interface MakerAnswer<Result> {
  code?: number;
  err_code?: number;
  result?: Result;
}

export interface MakerUser {
  openid: string;
  token?: string;
  sign?: string;
}

type LoginAnswer = MakerAnswer<{ user?: MakerUser }>;
type Callback<Answer = unknown> = (answer: Answer) => void;

/** What an advertisement report is about. */
export type AdvertReport = 'video_click' | 'watch' | 'share' | 'banner' | 'banner_exposure';

/** The script that the maker puts into the page on some hosts. It knows the players' accounts and takes reports. */
export interface MakerServices {
  getVoskUserInfo(game: object, isQuiet: false, callback: Callback<LoginAnswer>): void;
  getVoskUserInfo(callback: Callback<LoginAnswer>, onFail: () => void): void;
  loginData(player: object, callback: Callback): void;
  valueuser(player: { openid: string }, callback: Callback): void;
  advertisement(report: { ad_type: AdvertReport; openid: string }, callback: Callback): void;
  shareRecommend(player: object, callback: Callback<{ code?: number; data?: unknown }>): void;
  sharePlay(jump: { openid: string; to_appid: string; sort?: number }, callback: Callback): void;
  shareConfig(nothing: object, callback: Callback): void;
  clientAd(event: { event_name: string; event_params: string }, callback: Callback): void;
  specialEvent(event: { event_id: number; data_id: number | ''; openid: string }, callback: Callback): void;
  getFans(callback: Callback): void;
  incFans(callback: Callback): void;
}

export function makerServices(): MakerServices | undefined {
  return (globalThis as { sdk?: { getVosk(): MakerServices } }).sdk?.getVosk();
}

/** The player, when the answer is a success. */
export function acceptedUser({ code, err_code = code, result }: LoginAnswer): MakerUser | undefined {
  return err_code === 1 && result?.user?.openid ? result.user : undefined;
}

/** For reports, whose answer changes nothing. */
export const unheard = (): void => {};
