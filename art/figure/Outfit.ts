import type { BackName } from './backs';
import type { HatName } from './hats';
import type { Stage } from './proportions';
import type { TopName } from './tops';

/** What he wears: at most three colours beside white. Shares are shares of a limb's length. */
export interface Outfit {
  stage: Stage;
  top: TopName;
  /** The cloth, its trimming, and buttons or other small things. */
  colours: readonly [main: string, second: string, accent: string];
  /** Printed on the chest. */
  print?: string;
  /** How much of the arm the sleeve covers; 0.42 is short, 0.88 long. */
  sleeve?: number;
  sleeveColour?: string;
  cuff?: string;
  trousers?: string;
  /** Down to the shoe where it isn't given. */
  trouserLength?: number;
  stripe?: string;
  socks?: string;
  shoes?: string;
  /** Robes and coats hang this far below the hips. */
  skirt?: number;
  hat?: HatName;
  hatColours?: readonly [main: string, second: string];
  back?: BackName;
  backColour?: string;
}
