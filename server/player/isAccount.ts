const LONGEST = 200;

export const isAccount = (value: unknown): value is string =>
  typeof value === 'string' && value !== '' && value.length <= LONGEST;
