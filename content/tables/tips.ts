import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    tips: TipsRow;
  }
}

export interface TipsRow {
  id: number;
  content: string;
}

export default table('tips', []);
