import type { ShareExtendInfo } from '#platform/ShareExtendInfo';

/** What the tester typed to arrive as if through another player's link. */
export interface LinkFields {
  readonly invite: string;
  readonly shareType: string;
  readonly pid: string;
  readonly fragment: string;
  readonly clothes: string;
}

/** The link that the fields stand for; null when they don't make one. An outfit counts more than a puzzle piece. */
export function shareLinkOf(fields: LinkFields): ShareExtendInfo | null {
  const read = (text: string) => Number.parseInt(text, 10) || 0;
  const link = { share_type: read(fields.shareType), user_id: read(fields.invite) };
  const [pid, fragment, clothes_id] = [read(fields.pid), read(fields.fragment), read(fields.clothes)];
  if (!link.share_type) return null;
  if (clothes_id) return { ...link, clothes_id };
  return pid && fragment ? { ...link, pid, fragment } : null;
}
