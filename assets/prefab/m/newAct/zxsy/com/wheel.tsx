import type { NodeProps, Settings } from '#engine/markup';
import { place, view } from '#kit';
import { Turn } from '#s/m/newAct/zxsy/v/turn/Turn';
import { WheelSlot } from './XYPTNd';

/** A prize wheel. Its children are its slots; without any, `setData` puts them on a circle. `hub` stands in the middle. */
export function PrizeWheel({
  ref,
  face,
  side,
  children,
  hub,
  ...props
}: NodeProps & Pick<Settings<Turn>, 'ref'> & { face?: string; side?: number; hub?: NodeProps['children'] }) {
  const wheel = view(
    Turn,
    (self) => (
      <node name="Turn">
        {face ? [<sprite src={face} />, <sprite src={`${face}-rim`} />] : null}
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
