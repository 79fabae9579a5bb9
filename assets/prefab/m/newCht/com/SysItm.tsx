/*
 * Lays out a system message for `SysItm`. The text runs from -206 to 270, and the line lies on the
 * row's lower edge.
 */
import { Line, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { SysItm } from '#s/m/newCht/v/window/SysItm';

export default view(SysItm, (self) => (
  <node name="SysItm" size={[560, 84]}>
    <sprite src="i/com/medal/horn" size={[52, 52]} x={-246} />
    <LinkText name="Str" ref={self.Str} role="light" fontSize={20} lineHeight={25} align="left" width={476} x={-206} />
    <Line size={[540, 3]} y={-42} opacity={70} />
  </node>
));
