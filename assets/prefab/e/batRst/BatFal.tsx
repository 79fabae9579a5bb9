/*
 * Drops the defeat banner in, tilts it, and offers a second clip that sways it.
 */
import { Animation } from '#engine';
import { clip, place, use } from '#engine/markup';
import { Banner } from '#prefab/com/batRst/parts';

const drop = {
  scale: [
    [0, 1.8],
    [0.25, 1, 'quadIn'],
  ],
  opacity: [
    [0, 0],
    [0.2, 255],
  ],
  angle: [
    [0.25, 0],
    [0.5, -2, 'backOut'],
  ],
} as const;

/**
 * Starts at -2, the angle where `drop` ends, so the change of clip does not jerk.
 */
const sway = {
  angle: [
    [0, -2],
    [1.5, -0.5, 'sineInOut'],
    [3, -2, 'sineInOut'],
  ],
} as const;

const clips = [
  clip({ name: 'animation', nodes: { '': drop } }),
  clip({ name: 'animation2', wrapMode: 'loop', nodes: { '': sway } }),
];

/**
 * Without `playOnLoad`, neither clip starts by itself.
 */
export default place(<Banner text="挑战失败" lost />, { with: [use(Animation, { clips })] });
