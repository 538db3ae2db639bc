/** Fixed when the game is built. */
export const StageConfig = {
  /** The size that every layout is made for. */
  width: 750,
  height: 1334,
  /** Shows what a frame costs, as `?debug=true` in the page's address does. */
  debug: false,
};
