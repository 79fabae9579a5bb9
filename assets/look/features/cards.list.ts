/** The figures on the cards of the handbook and the pavilion. A card, its item, its picture and its attribute set share one id. */
const FIRST_CARD = 112_400;
const from = (first: number, length: number) => Array.from({ length }, (_, at) => first + at);

const CLASSES = [
  { Class: 1, figures: from(2001, 8), least: 2 },
  { Class: 2, figures: from(2101, 8), least: 4 },
  { Class: 11, figures: from(4001, 7), least: 2 },
  { Class: 12, figures: [...from(4301, 4), 4401, 4402, 4008], least: 3 },
  { Class: 13, figures: [...from(4101, 6), 4111], least: 4 },
];

export const CARD_FIGURES = CLASSES.flatMap(({ Class, figures, least }, group) =>
  figures.map((figure, at) => ({
    Id: FIRST_CARD + 10 * group + at,
    Class,
    figure,
    Quality: least + Math.floor(at / 2),
  })),
);
