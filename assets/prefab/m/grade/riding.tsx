/*
 * Lays out a rider's avatar and three footprints along a track, bound to RidingLoop, for pages to
 * place with their own position.
 */
import type { NodeProps, Settings } from '#engine/markup';
import { place, view } from '#kit';
import { RidingLoop } from '#s/m/grade/v/psychic/RidingLoop';

/**
 * Centres of the footprints, from far to near; the order must match node_foots.
 */
const MARKS = [
  [-170, 90],
  [-90, 10],
  [20, -70],
];

/** The rider's track, from the far left to the front. */
export function Riding({ ref, ...props }: NodeProps & Pick<Settings<RidingLoop>, 'ref'>) {
  // Each mark is 0.3 larger than the last, giving scales 1, 1.3 and 1.6.
  const track = view(
    RidingLoop,
    (self) => (
      <node name="ride">
        {MARKS.map(([x, y], at) => (
          <node name={`foot${at}`} node={self.node_foots[at]} x={x} y={y} scale={1 + at * 0.3} />
        ))}
        <node name="node_avatar" node={self.node_avatar} />
      </node>
    ),
    { ref },
  );
  return place(track, props);
}
