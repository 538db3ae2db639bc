import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    gift_package_type: GiftPackageTypeRow;
  }
}

export interface GiftPackageTypeRow {
  id: number;
  /** Item kinds and amounts: "8891:80_8901:5". */
  gift_package: string;
}

export default table('gift_package_type', [
  { id: 1, gift_package: '8891:80_8901:5_8899:2' },
  { id: 2, gift_package: '8891:80_8901:5_8899:2' },
  { id: 3, gift_package: '8891:80_8901:5_8899:2' },
  { id: 4, gift_package: '8891:80_8901:5_8899:2' },
  { id: 5, gift_package: '8891:80_8901:5_8899:2' },
  { id: 6, gift_package: '8891:80_8901:5_8899:2' },
  { id: 7, gift_package: '8891:80_8901:5_8899:2' },
  { id: 8, gift_package: '8891:80_8901:5_8899:2' },
]);
