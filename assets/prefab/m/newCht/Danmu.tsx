/*
 * Holds one hidden text line, which `Danmu` gets as its template.
 */
import { Text, view } from '#kit';
import { Danmu } from '#s/m/newCht/v/marquee/Danmu';

export default view(Danmu, (self) => (
  <node name="Danmu">
    <Text name="line" node={self.template} role="light" fontSize={26} align="left" y={110} active={false} />
  </node>
));
