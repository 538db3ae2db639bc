/** The test switch. The host adapters set it from their platform file; it opens the test panel and its short cuts. */
export const GmConfig = { gmopen: false };
