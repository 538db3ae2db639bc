import { ShareType } from '#protocol/enums/ShareType';

export type LaunchQuery = Readonly<Record<string, string | undefined>>;

/** What a shared link that brought the player here asks for. */
export interface ShareExtendInfo {
  share_type: ShareType;
  /** The player who shared it. */
  user_id: number;
  /** Picture and piece of the holiday puzzle. */
  pid?: number;
  fragment?: number;
  clothes_id?: number;
}

/** Null when the query is not that of a shared link. */
export function readShareLink(query: LaunchQuery): ShareExtendInfo | null {
  if (!query.shareType || !query.chaId) return null;
  const number = (key: string) => Number.parseInt(query[key] ?? '', 10) || 0;
  const link: ShareExtendInfo = { share_type: number('shareType'), user_id: number('chaId') };
  switch (link.share_type) {
    case ShareType.SpriviteActivitySendShare:
    case ShareType.SpriviteActivityGetShare:
      return { ...link, pid: number('pid'), fragment: number('fragment') };
    case ShareType.ClothesShare:
      return { ...link, clothes_id: number('clothes_id') };
    default:
      return link;
  }
}
