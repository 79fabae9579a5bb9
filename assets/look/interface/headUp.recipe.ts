/** What a figure wears over its head. */
import { drawIcon } from '#look/icons/drawIcon';
import { key } from '#look/icons/things/goods.list';
import { flame } from '#look/icons/things/riches.list';
import { box, circle, design, ellipse, line, polygon, Sprite, sprites } from './paint';
import { wordMark } from './parts/marks';
import { emblem, word } from './parts/words';

function healthTrack(): Sprite {
  // With the overhang of 2, each border is 8 deep on a canvas of 28 by 16. The borders use up the
  // whole height and leave a strip 12 wide to stretch, so the track is made to grow in width only.
  return new Sprite(24, 12, 2)
    .sliced(6)
    .fill(box(0, 0, 24, 12, 6), '#e9c77a')
    .fill(box(1, 1, 22, 10, 5), '#1c0f0a');
}

/** Pale, to be tinted. */
function healthFill(): Sprite {
  // No overhang here, so the borders stay 3 and leave a middle of 6 by 2. The white covers the
  // upper 4.5 of 8 units as a highlight.
  return new Sprite(12, 8)
    .sliced(3)
    .fill(box(0, 0, 12, 8, 3), '#c8c8c8')
    .fill(box(0, 0, 12, 4.5, 3), '#ffffff');
}

/** Stands in for a player whom the display switches hide. */
function silhouette(): Sprite {
  const mist = '#28485c';
  const robe = polygon([
    [24, 52],
    [46, 52],
    [58, 116],
    [12, 116],
  ]);
  // The overlapping parts share one opaque colour, so they merge into a single outline without
  // visible seams.
  return new Sprite(70, 120, 4)
    .fill(circle(35, 8, 7), mist)
    .fill(circle(35, 33, 21), mist)
    .fill(robe, mist)
    .fill(line('M26 60L12 88M44 60L58 88', 14), mist)
    .fill(ellipse(35, 116, 23, 4), mist);
}

/**
 * The keys become the names under the prefix, so renaming one renames its picture.
 */
export default [
  ...sprites('i/m/player/', {
    'health-track': design(healthTrack),
    'health-fill': design(healthFill),
    silhouette: design(silhouette),
    'key-silver': design(drawIcon, key('silver'), 44),
    'key-gold': design(drawIcon, key('gold'), 44),
    ghost: design(drawIcon, flame('blue', 'white'), 48),
    foe: design(emblem, '仇', 'red', 26),
    thunder: design(emblem, '雷', 'purple', 40),
    might: design(emblem, '势', 'red', 36),
    vip: design(wordMark, '开通VIP', 'amber'),
    'vip-more': design(wordMark, '升级VIP', 'amber'),
    rest: design(word, '休息', 'blue', 26),
    rampage: design(word, '暴走', 'fire', 28),
    injured: design(word, '易伤', 'red', 26),
    transformed: design(word, '变身', 'gold', 44),
  }),
];
