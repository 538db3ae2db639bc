/**
 * Numbers the gifts in one unbroken run through the lines of the icon table, one line for each
 * stage, and returns a stage's share as pairs. A gift's number follows from its place alone, so
 * inserting or removing a name shifts all those after it; names may repeat.
 */
const FIRST = 30001;

/** The icon of each gift, in the order of their numbers; four for each attribute of a stage. */
const icons = `
colour-cards magic-cube light-book wrapped-gift volleyball carousel-horse baby-shoes ring-buoy music-box rainbow-beads easel crystal-ball
star teddy-bear jar love-letter elephant tangram pen globe-showing-asia-australia bucket tricycle castle goal-net bubbles rubber-stamp xylophone ticket shopping-cart cooking hammer tulip
flower-album friendship-bracelet greeting-card ticket magnifying-glass-tilted-left glowing-star abacus bone flying-disc knee-pad ring-toss ice-skate amphora performing-arts tambourine admission-tickets spiral-shell house bug cupcake
backpack framed-picture savings-jar closed-book fountain-pen newspaper xiangqi classical-building wristband running-shoe pool-card skis origami-book artist-palette flute stage-suit toolbox soap sailboat strawberry
envelope class-badge two-hearts city-gate magnifying-glass-tilted-right input-latin-letters telescope ticket player-card knee-pad flashlight camping musical-score framed-picture camera-lens studio-microphone radio scissors briefcase tractor
notebook-with-decorative-cover fork-and-knife-with-plate bus graduation-cap flying-saucer calculator spiral-shell school watch one-piece-swimsuit ticket mountain headphone orange-book admission-tickets violin screwdriver soy-milk-maker small-airplane factory
speech-balloon framed-picture incoming-envelope crown notebook desk-lamp microphone envelope cooking ankle-brace flexed-biceps horse vinyl-record spiral-notepad performing-arts paintbrush pliers oven circuit-board trophy
school-badge hot-beverage luggage heart-with-ribbon blue-book laptop studio-microphone airplane running-shirt water-wave parachute snow-capped-mountain framed-picture optical-disk placard film-projector necktie potted-plant gear seedling
`;

/** Gifts by stage: build and icon. They have no place in the room. */
export const giftsOf = (stage: number): [build: number, icon: string][] => {
  // Trimming drops the line breaks around the text; without it the first line would be empty and
  // each stage would get its predecessor's gifts.
  const lines = icons.trim().split('\n');
  // Lines differ in length, so the earlier ones are counted: stage 1 has none before it and starts
  // at 30001, stage 2 follows 12 names and starts at 30013. Names must be parted by single spaces,
  // as a double one would count as a gift.
  const before = lines.slice(0, stage - 1).reduce((sum, line) => sum + line.split(' ').length, 0);
  return lines[stage - 1].split(' ').map((icon, i) => [FIRST + before + i, icon]);
};
