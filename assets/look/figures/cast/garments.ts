/** The usual cuts of skirt layers. Each fades from `colour` to `hem` and has a border of `trim` edged with `line`. */
import type { Embroidery, Motif } from '../person/cloth';
import type { Skirt } from '../person/Look';

export const stitched = (motif: Motif, colour: string, size = 7, rows = 1): Embroidery => ({
  motif,
  colour,
  size,
  rows,
});

export function underskirt(colour: string, hem: string, trim: string, more: Partial<Skirt> = {}): Skirt {
  // The border and its edge line share one colour, since `trim` also fills `line`. `more` is
  // spread last so a caller can replace any default: `gown` passes flare 9.4 over the 7 here.
  return { colour, hem, trim, line: trim, trimWidth: 1.2, length: 43, flare: 7, folds: 9, foldDepth: 1.3, ...more };
}

export function coat(colour: string, hem: string, trim: string, line: string, more: Partial<Skirt> = {}): Skirt {
  // `as const` keeps `span` a fixed pair; without it the type would widen to `number[]`.
  const cut = {
    length: 40,
    flare: 7.2,
    span: [30, 330],
    parts: 1,
    lift: 1.8,
    folds: 7,
    foldDepth: 1.7,
    lightness: 1.1,
  } as const;
  // Later spreads win, so `more` beats `cut`: `tassets` turns length 40 into 31 but keeps the
  // span, lift and folds.
  return { colour, hem, trim, line, lining: trim, fadeFrom: 0.3, ...cut, ...more };
}

/** A short, stiff coat of scales. */
export function tassets(colour: string, hem: string, scales: string): Skirt {
  return coat(colour, hem, '#f0c050', '#fff0b0', {
    length: 31,
    flare: 6.4,
    foldDepth: 0.7,
    embroidery: stitched('scale', scales, 4.4, 9),
  });
}

export function apron(colour: string, hem: string, trim: string, line: string, motif: Motif, length = 27): Skirt {
  const cut = { length, flare: 3.6, span: [-17, 17], lift: 2.4, folds: 0, foldDepth: 0 } as const;
  // There is no `more` here, so a caller adjusts an apron by spreading the result, as `armour`
  // does to raise `lift` from 2.4 to 4.
  return { colour, hem, trim, line, trimWidth: 1, embroidery: stitched(motif, line, 6.4, 2), ...cut };
}
