import type { AdReason } from '#protocol/enums/AdReason';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    ad_type: AdTypeRow;
  }
}

/** What an advert was watched for, as reports name it. */
export interface AdTypeRow {
  id: AdReason;
  desc: string;
}

export default table('ad_type', []);
