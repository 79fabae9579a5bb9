import type { NodeProps, Settings } from '#engine/markup';
import { place, view } from '#kit';
import { Turn } from '#s/m/newAct/zxsy/v/turn/Turn';
import { WheelSlot } from './XYPTNd';

/**
 * A prize wheel. Its children are its slots; without any, `setData` puts them on a circle: give the number of the face's
 * wedges as `wedges`, so that each lies under its slot. `hub` stands in the middle.
 */
export function PrizeWheel({
  ref,
  face,
  wedges = 0,
  side,
  children,
  hub,
  ...props
}: NodeProps &
  Pick<Settings<Turn>, 'ref'> & { face?: string; wedges?: number; side?: number; hub?: NodeProps['children'] }) {
  const wheel = view(
    Turn,
    (self) => (
      <node name="Turn">
        {face ? [<sprite src={face} angle={wedges && 180 / wedges} />, <sprite src={`${face}-rim`} />] : null}
        {hub}
        <node name="NodeList" node={self.NodeList}>
          {children}
        </node>
        <WheelSlot name="template" node={self.slot} side={side} active={false} />
      </node>
    ),
    { ref },
  );
  return place(wheel, props);
}
