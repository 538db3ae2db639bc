/** What a line in the account of the red packets is about. */
export enum RedRecordType {
  Exchange = 1,
  Withdrawal = 2,
}
