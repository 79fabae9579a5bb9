/*
 * Draws an arc of beads twice, dim and lit, and reveals the lit one through a mask.
 */
import { Mask } from '#engine';
import { art, use, view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { ARC, YJZhuJ } from '#s/m/yanJia/v/YJZhuJ';

/**
 * Counts the steps, so there are 37 beads with both ends.
 */
const BEADS = 36;

/** From its left end on. */
const arc = (src: string) =>
  Array.from({ length: BEADS + 1 }, (_, at) => {
    // Runs from 0 to pi: bead 18 stands at the top, at x ARC.x and y ARC.y, and bead 36 ends at x
    // 2 * ARC.x.
    const angle = (Math.PI * at) / BEADS;
    return <sprite src={art(src)} size={[14, 14]} x={ARC.x * (1 - Math.cos(angle))} y={ARC.y * Math.sin(angle)} />;
  });

/**
 * The mask starts at width 0 and is anchored on the left, so widening grayLine lights the beads
 * from the left, all of them near 2 * ARC.x.
 */
export default view(YJZhuJ, (self) => (
  <ExtensionPage
    self={self}
    name="YJZhuJ"
    src="i/com/vista/ember"
    chart={
      <node name="line" x={-ARC.x} y={-50}>
        {arc('star-off')}
        <node name="lit" node={self.grayLine} size={[0, 2 * ARC.y + 20]} anchor={[0, 0.5]} with={[use(Mask)]}>
          {arc('star-on')}
        </node>
      </node>
    }
  />
));
