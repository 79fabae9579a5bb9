/*
 * Draws the plates and trimmings that carry words or edge a bar: title plates, tabs, name boards,
 * ribbons, rails and heading lines. Most are layered alike, with a dark or coloured body first and
 * the gold last, so that the metal hides where the body was clipped. Symmetrical ornaments are
 * described once and mirrored by `pair` about the middle. The sliced measures keep the shaped ends
 * apart from the part that may stretch.
 */
import {
  ALL,
  begonia,
  box,
  circle,
  curl,
  cut,
  diamond,
  downward,
  INK,
  line,
  move,
  outward,
  type Path,
  pair,
  rim,
  ruyi,
  Sprite,
  sideways,
} from '../paint';
import { LACQUER, type LacquerTone, lacquer } from './grounds';

/** A tablet whose ends run out in a point. */
function tablet(width: number, height: number, inset: number): Path {
  // The ends shorten as the inset grows, so nested outlines keep their shape: height 62 with inset
  // 5 gives an end of 14 and a tall of 52.
  const [end, tall] = [16 - inset * 0.4, height - 2 * inset];
  // `way` mirrors a side left or right and `downwards` sets its direction. The right side runs
  // down and the left one up, so the joined outline goes round once without crossing itself.
  const side = (x: number, way: number, downwards: boolean) => {
    const at = (out: number, down: number) => `${x + out * end * way} ${inset + (downwards ? down : 1 - down) * tall}`;
    const curves = [at(-0.9, 0.22), at(-0.3, 0.28), at(0.15, 0.36), at(0.35, 0.5)];
    // The points after Q are read in twos, a control point and an end, so their number must stay
    // even: eight make four curves. The second half mirrors the first, 0.36 against 0.64. The tip
    // stands 0.35 of `end` beyond the side, 5.6 pixels at inset 0.
    return `${at(-1, 0)}Q${[...curves, at(0.15, 0.64), at(-0.3, 0.72), at(-0.9, 0.78), at(-1, 1)].join(' ')}`;
  };
  return `M${side(width - inset, 1, true)}L${side(inset, -1, false)}Z`;
}

/** A lacquer tablet with a ruyi head at each end. */
export function titlePlate(tone: LacquerTone, width = 300, height = 62): Sprite {
  const plate = new Sprite(width, height, 26).sliced(36, 0);
  const edge = (inset: number) => tablet(width, height, inset);
  // Turned a quarter to the left to point outwards at the left end; `pair` supplies the right one.
  const head = move(ruyi(0, 2, 27, 3.6), { x: -3, y: height / 2, turn: -Math.PI / 2 });
  return plate
    .fill(edge(1), '#112233', { colour: 'rgba(30,12,4,.6)', blur: 8, drop: 4 })
    .within(edge(3), () => lacquer(plate, LACQUER[tone], 18, 0.42).stroke(edge(5), 3, 'rgba(3,14,20,.7)'))
    .solid(cut(edge(0), edge(5)), { material: 'gold', bevel: 2.5, shadow: [2, 1] })
    .solid(pair(head, width / 2), { material: 'gold', bevel: 1.8, line: 1.4, shadow: [3, 1] });
}

/**
 * The chosen tab is 8 pixels higher by default; a height that is passed in replaces this for
 * either state.
 */
export function tab(chosen: boolean, width = 142, height = chosen ? 82 : 74): Sprite {
  const plate = new Sprite(width, height, 14).sliced(22, 0);
  const edge = (corner: number, inset: number) => begonia(width, height, corner, inset);
  plate.fill(edge(9, 0), INK, { colour: 'rgba(2,14,20,.6)', blur: 6, drop: 3 });
  if (!chosen) {
    return plate
      .within(edge(8, 2), () => lacquer(plate, ['#235e66', '#174750', '#0e323c'], 14, 0.28))
      .stroke(edge(7, 5), 3, 'rgba(0,10,14,.55)')
      .solid(rim(width, height, 9, 3), { material: 'darkgold', bevel: 1.5, line: 1.4 });
  }
  // The warm glow is centred just below the foot, at 86.1 for a height of 82, so only its upper
  // part shows.
  return plate
    .fill(edge(8, 2), downward(0, height, ['#fffbe8', '#fbeab8', '#f0cd7c']))
    .fill(edge(8, 2), outward(width / 2, height * 1.05, 0, width * 0.55, ['#ffbe46bf', '#ffbe4600']))
    .stroke(edge(7, 5), 3, 'rgba(170,100,30,.35)')
    .solid(rim(width, height, 9, 5), { material: 'gold', bevel: 2.5, line: 1.4 })
    .solid(ruyi(width / 2, 1, 26, 3.4), { material: 'gold', bevel: 1.6, line: 1.4, shadow: [2, 1] })
    .solid(circle(width / 2, 4, 4), { material: 'red', bevel: 4, line: 1.1 });
}

/** An upright board for the name of a place, 25 pixels a letter. */
export function nameBoard(tone: LacquerTone, letters = 3): Sprite {
  // Three letters give 16 + 75 = 91 pixels.
  const [width, height] = [36, 16 + letters * 25];
  const board = new Sprite(width, height, [8, 8, 8, 12]).sliced(0, 12);
  return board
    .fill(begonia(width, height, 5), INK, { colour: 'rgba(10,20,26,.55)', blur: 5, drop: 3 })
    .within(begonia(width, height, 5, 1), () => lacquer(board, LACQUER[tone], 12, 0.35))
    .solid(rim(width, height, 5, 3, 4), { material: 'gold', bevel: 1.5, line: 1.3 });
}

/** For rewards and ranks. The band is 12 pixels less high than the box, for the tails hang lower. */
export function ribbon(material: LacquerTone, width = 370, height = 72): Sprite {
  const band = height - 12;
  const cloth = { material, bevel: 3, shadow: [4, 2] } as const;
  // The control point is 8 lower than the ends, which makes the line dip 4 in the middle. Edges
  // and trim lines share this curve and so stay parallel.
  const sag = (y: number, inset: number) => `${inset} ${y}Q${width / 2} ${y + 8} ${width - inset} ${y}`;
  // The notch lies midway between 14 and the foot: at height 72 the band is 60 and the notch is at
  // 43. The tail runs to 74 while the band starts at 46, so the band must be drawn after it to
  // cover the join.
  const tail = `M0 14H74V${height}H0L18 ${band / 2 + 13}Z`;
  return new Sprite(width, height, 10)
    .sliced(80, 0)
    .solid(pair(tail, width / 2), { ...cloth, glow: [-0.12, -0.2] })
    .solid(`M${sag(0, 46)}V${band}Q${width / 2} ${band + 8} 46 ${band}Z`, { ...cloth, glow: [0.1, -0.1] })
    .stroke(`M${sag(6, 48)}M${sag(band - 6, 48)}`, 1.6, '#f3cf7c');
}

/** The gold edge of a lacquer bar. */
export function rail(): Sprite {
  const gold = { material: 'gold', bevel: 2.5, line: 1.4, shadow: [4, 2] } as const;
  // The bar overruns the box by 10 at both ends, which keeps its end bevels and lines out of the
  // rail.
  return new Sprite(200, 5, [0, 5, 0, 5]).sliced(40, 0).solid(box(-10, 0, 220, 5), gold);
}

/** Sits in the middle of a rail. */
export function crest(): Sprite {
  const wing = [curl(76, 20, 9, 2.6, 1.1, 4, 2.4), line('M66 27Q80 31 92 19', 3.6)];
  return new Sprite(92, 36, 8)
    .solid([ruyi(46, 18, 34, 4.4), pair(wing, 46)], { material: 'gold', bevel: 2, line: 1.6, shadow: [3, 1.5] })
    .solid(circle(46, 19, 5), { material: 'red', bevel: 5, line: 1.2, glow: [0.15, 0] });
}

/**
 * Must stay a six-digit hex colour, because '00' is appended below to make its clear form.
 */
const OCHRE = '#c08a45';

/** What stands to the left of a heading: a fading line that ends in two diamonds. */
export function headingLine(width = 220): Sprite {
  // The line stops 23 before the right end and the diamonds follow it, all within the 26 pixels of
  // the end slice, so stretching leaves them in shape.
  return new Sprite(width, 14)
    .sliced(26, 0)
    .fill(box(0, 6.2, width - 23, 1.6), sideways(0, width - 23, [`${OCHRE}00`, OCHRE]))
    .fill([diamond(width - 7, 7, 5.7), diamond(width - 18, 7, 3.4)], OCHRE);
}

/** A hairline that fades at both ends. */
export function divider(way: 'across' | 'upright'): Sprite {
  const stops = [`${OCHRE}00`, OCHRE, OCHRE, OCHRE, `${OCHRE}00`];
  if (way === 'upright') return new Sprite(2, 136).fill(ALL, downward(0, 136, ['#e6b45a00', '#e6b45abf', '#e6b45a00']));
  return new Sprite(256, 2).fill(box(0, 0, 256, 1.5), sideways(0, 256, stops));
}
