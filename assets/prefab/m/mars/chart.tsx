/*
 * Builds the star chart that the star page and its popup share, with MarStar in charge of the
 * stars, the lines between them and the marker.
 */
import type { NodeProps, Settings } from '#engine/markup';
import { art, place, Text, view } from '#kit';
import { MarStar } from '#s/m/mars/v/star/MarStar';

/**
 * The ref is split from the other props because it must reach the MarStar instance, while position
 * and the like belong to the placed node.
 */
export function StarChart({ ref, ...props }: NodeProps & Pick<Settings<MarStar>, 'ref'>) {
  // There is one line and one star here, so a chart with more needs MarStar to make them. The line
  // is anchored at its left end, so turning or resizing it leaves its starting point where it is.
  const chart = view(
    MarStar,
    (self) => (
      <node name="MarStar">
        <node name="bgEff" node={self.bgEff} y={50} />
        <node name="line" node={self.line}>
          <sprite src="i/m/skill/lianti/line" size={[100, 12]} anchor={[0, 0.5]} />
        </node>
        <node name="star" node={self.star}>
          <node name="node" size={[80, 80]}>
            <node name="e" />
            <sprite name="c" src={art('head-ring')} size={[80, 80]} />
            <sprite name="icon" src="i/m/mars/star" size={[62, 62]} />
            <Text role="count" fontSize={22} y={-52} />
          </node>
        </node>
        <sprite name="d" node={self.marker} src={art('arrow')} angle={-90} scale={0.6} />
      </node>
    ),
    { ref },
  );
  // Callers set their own offset here: the popup passes y 110 and the page y -16.
  return place(chart, props);
}
