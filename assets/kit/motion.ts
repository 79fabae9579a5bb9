import { Animation } from '#engine';
import { clip, use } from '#engine/markup';

/** For `with`: the node swells and shrinks for as long as it is shown. */
export function pulsing(name = 'pulse') {
  const scale = [
    [0, 1],
    [0.4, 1.15],
    [0.8, 1],
  ] as const;
  return use(Animation, { playOnLoad: true, clips: [clip({ name, wrapMode: 'loop', nodes: { '': { scale } } })] });
}

/** For `with`: the child of that name pops up, rises and fades, within a second. */
export function announcing(child: string) {
  const tracks = {
    scale: [
      [0, 0.3],
      [0.25, 1, 'backOut'],
    ],
    y: [
      [0.5, 0],
      [1, 36],
    ],
    opacity: [
      [0.6, 255],
      [1, 0],
    ],
  } as const;
  return use(Animation, { playOnLoad: true, clips: [clip({ name: 'announce', nodes: { [child]: tracks } })] });
}

/** For `with`: the node turns clockwise, once in so many seconds. */
export function turning(seconds: number) {
  const angle = [
    [0, 0],
    [seconds, -360],
  ] as const;
  return use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'turn', wrapMode: 'loop', nodes: { '': { angle } } })],
  });
}

/** For `with`: the node hovers where it is, a little up and down. */
export function hovering(y = 0) {
  const heights = [
    [0, y],
    [1.5, y + 10, 'sineInOut'],
    [3, y, 'sineInOut'],
  ] as const;
  return use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'hover', wrapMode: 'loop', nodes: { '': { y: heights } } })],
  });
}
