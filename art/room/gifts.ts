const FIRST = 30001;

/** The icon of each gift, in the order of their numbers; four for each attribute of a stage. */
const icons = `
joker game-die sparkles wrapped-gift volleyball carousel-horse flat-shoe ring-buoy musical-notes prayer-beads framed-picture milky-way
star teddy-bear jar love-letter elephant puzzle-piece pen globe-showing-asia-australia bucket bicycle castle goal-net bubbles paw-prints abacus ticket shopping-cart cooking hammer tulip
cherry-blossom prayer-beads christmas-tree ticket magnifying-glass-tilted-left glowing-star abacus sauropod flying-disc rescue-workers-helmet hollow-red-circle ice-skate amphora performing-arts bell admission-tickets spiral-shell house bug cupcake
backpack framed-picture heart-with-ribbon closed-book fountain-pen newspaper chess-pawn classical-building socks running-shoe identification-card skis bird artist-palette flute top-hat toolbox soap sailboat basket
envelope rosette two-hearts castle magnifying-glass-tilted-right input-latin-letters telescope ticket sports-medal shield light-bulb camping musical-score framed-picture camera studio-microphone radio scissors briefcase tractor
notebook-with-decorative-cover fork-and-knife-with-plate bus graduation-cap flying-saucer input-numbers spiral-shell school watch one-piece-swimsuit ticket mountain headphone orange-book admission-tickets violin wrench glass-of-milk small-airplane factory
speech-balloon framed-picture incoming-envelope crown notebook light-bulb microphone envelope cooking adhesive-bandage flexed-biceps horse optical-disk spiral-notepad performing-arts paintbrush screwdriver bread nut-and-bolt trophy
rosette hot-beverage luggage heart-with-ribbon blue-book laptop speaking-head airplane running-shirt water-wave parachute snow-capped-mountain framed-picture optical-disk placard film-projector necktie potted-plant gear seedling
`;

/** Gifts by stage: build and icon. They have no place in the room. */
export const giftsOf = (stage: number): [build: number, icon: string][] => {
  const lines = icons.trim().split('\n');
  const before = lines.slice(0, stage - 1).reduce((sum, line) => sum + line.split(' ').length, 0);
  return lines[stage - 1].split(' ').map((icon, i) => [FIRST + before + i, icon]);
};
