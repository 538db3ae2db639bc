import type { Tables } from '#content/table';

/** Something to take along. */
export function itemPicture({ icon, stage_id }: Tables['out_item']): string {
  return `outItem/stage_${stage_id}/${icon}`;
}
