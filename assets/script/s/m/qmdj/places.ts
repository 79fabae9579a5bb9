type Place = readonly [x: number, y: number];

const pair = (x: number, y: number): Place[] => [
  [-x, y],
  [x, y],
];

/** Where the positions of each formation lie on its diagram: from the middle, y up, the centre position first. */
export const PLACES: readonly (readonly Place[])[] = [
  [[0, 0], [0, 156], ...pair(146, 80), ...pair(146, -80), [0, -146]],
  [[0, 0], ...pair(122, 116), ...pair(122, -110)],
  [[0, -24], [0, 150], ...pair(156, 56), ...pair(108, -128)],
  [[0, 40], ...pair(142, 104), ...pair(132, -62), [0, -146]],
  [[0, 0], [0, 156], ...pair(166, 24), ...pair(84, -136)],
  [[0, -40], ...pair(72, 132), ...pair(166, 20), ...pair(116, -128)],
  [[0, 0], [0, 156], ...pair(164, -34), [0, -146]],
  [
    [0, 0],
    [-118, 122],
    [62, 150],
    [164, 22],
    [-164, -22],
    [-62, -142],
    [118, -116],
  ],
];
