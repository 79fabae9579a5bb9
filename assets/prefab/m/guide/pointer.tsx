import { Animation } from '#engine';
import { type Bindings, clip } from '#engine/markup';
import { art, COLOR, Plate, Text, use } from '#kit';
import type { GuidePointer } from '#s/m/guide/v/GuidePointer';

const sway = (near: number, far: number) =>
  [
    [0, far],
    [0.4, near, 'sineInOut'],
    [0.8, far, 'sineInOut'],
  ] as const;
const tapping = clip({ name: 'tap', wrapMode: 'loop', nodes: { '': { x: sway(40, 54), y: sway(-28, -42) } } });

/** The pieces of a `GuidePointer`. */
export function Pointer({ self }: { self: Bindings<GuidePointer> }) {
  return (
    <node name="pointer" node={self.pointer} active={false}>
      <node name="ring" node={self.ring} />
      <node name="hand" node={self.hand}>
        <sprite src="i/m/guide/hand" with={[use(Animation, { playOnLoad: true, clips: [tapping] })]} />
      </node>
      <Plate name="tip" node={self.tip} solid size={[240, 58]}>
        <sprite src={art('frame-art')} pin="parent" />
        <Text ref={self.tipText} role="light" fontSize={25} color={COLOR.gold} />
      </Plate>
    </node>
  );
}
