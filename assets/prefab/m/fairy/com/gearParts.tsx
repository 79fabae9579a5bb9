/** The pieces that the three pages of the merged fairy's equipment share. */
import type { Bindings, NodeProps, Slot } from '#engine/markup';
import { Card, place, use, view } from '#kit';
import { Edge } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { PARTS } from '#s/com/equip/kinds';
import { FCEqIt } from '#s/m/fairy/v/gear/FCEqIt';
import { FyCxTp } from '#s/m/fairy/v/gear/FyCxTp';
import type { GearPage } from '#s/m/fairy/v/gear/GearPage';
import Part from './FCEqIt';
import { MERGED_STAGE } from './parts';

export const DETAILS = 372;

function Slots({ ref }: { ref: Slot<FyCxTp> }) {
  return view(
    FyCxTp,
    (self) => (
      <node name="FyCxTp">
        {PARTS.map((part) =>
          place(Part, {
            name: `item${part}`,
            x: part % 2 ? -256 : 256,
            y: 206 - 144 * Math.floor((part - 1) / 2),
            with: [use(FCEqIt, { ref: self.cells[part - 1] })],
          }),
        )}
      </node>
    ),
    { ref },
  );
}

/** Lies on the page's picture. Its children keep to the foot. */
export function OnGearStage({ self, children }: Pick<NodeProps, 'children'> & { self: Bindings<GearPage> }) {
  return (
    <>
      <Slots ref={self.slots} />
      <Edge side="bottom" height={MERGED_STAGE}>
        <Power ref={self.power} y={-240} />
        {children}
      </Edge>
    </>
  );
}

export function NothingWorn(props: NodeProps) {
  return (
    <Card name="nothingWorn" height={DETAILS} active={false} {...props}>
      <sprite src="i/m/fairy/3" scale={1.4} />
    </Card>
  );
}
