/** Wood and painted boards: light, middle and dark. */
export type Wood = readonly [light: string, middle: string, dark: string];

export const woods = {
  pine: ['#F7E3C4', '#E6C79A', '#C29A66'],
  oak: ['#FBD3A0', '#EDB273', '#C97F48'],
  birch: ['#FFF3DF', '#F6DDBA', '#D9AE7C'],
  walnut: ['#D79A6B', '#B87748', '#8F5634'],
  white: ['#FFFDF8', '#F3E6D8', '#D9C3B2'],
} as const satisfies Record<string, Wood>;
