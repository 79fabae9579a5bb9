/*
 * Lays out a marquee for `Carsel`: a plate with a text cut off at a 480 by 44 mask, 10 inside each
 * end.
 */
import { Mask } from '#engine';
import { Plate, Rich, use, view } from '#kit';
import { Carsel } from '#s/m/newCht/v/marquee/Carsel';

export default view(Carsel, (self) => (
  <node name="Carsel">
    <Plate name="view" node={self.view} size={[500, 44]} y={300}>
      <node size={[480, 44]} with={[use(Mask)]}>
        <Rich name="label" ref={self.label} role="light" align="left" />
      </node>
    </Plate>
  </node>
));
