/*
 * Builds a looping hover from two tracks in one clip, which find their sprites by the names
 * `weapon` and `rays`.
 */
import { Animation } from '#engine';
import { clip } from '#engine/markup';
import { art, use } from '#kit';

/**
 * Ends at the height where it starts, so the loop has no jump.
 */
const BOBBING = [
  [0, -6],
  [1.2, 8, 'sineInOut'],
  [2.4, -6, 'sineInOut'],
] as const;
/**
 * Snaps from -45 back to 0 on each loop, which is seamless only for a picture that repeats every
 * 45 degrees.
 */
const TURNING = [
  [0, 0],
  [2.4, -45],
] as const;

/** The saint weapon of a bond, hovering in turning light. */
export function Hovering({ bond, color }: { bond: number; color: string }) {
  const clips = [
    clip({ name: 'hover', wrapMode: 'loop', nodes: { weapon: { y: BOBBING }, rays: { angle: TURNING } } }),
  ];
  return (
    <node name={`hero726${bond}`} with={[use(Animation, { playOnLoad: true, clips })]}>
      <sprite name="rays" src={art('rays')} size={[230, 230]} color={color} />
      <sprite src={art('glow')} size={[220, 220]} color={color} opacity={180} />
      <sprite name="weapon" src={`i/m/hero/saint/i_${bond}`} />
    </node>
  );
}
