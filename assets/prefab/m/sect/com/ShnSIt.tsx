/*
 * A beast skill tile with a grade plate. The tap handler is on the frame, not the whole tile, so
 * the name below does not respond. Hiding `n_gradbg` hides the grade too.
 */
import { Plate, Text, tappable, view } from '#kit';
import { ShnSIt } from '#s/m/sect/zongm/v/ShnSIt';

export default view(ShnSIt, (self) => (
  <node name="ShnSIt" size={[112, 130]}>
    {tappable(<sprite name="img_kuang" ref={self.img_kuang} size={[96, 96]} y={16} />, { onTap: self.openTip })}
    <sprite name="icon" ref={self.img_skill} size={[78, 78]} y={16} />
    <Plate solid node={self.n_gradbg} size={[36, 28]} x={32} y={-18}>
      <Text ref={self.lab_grad} role="count" fontSize={18} />
    </Plate>
    <Text ref={self.lab_name} role="name" fontSize={20} size={[112, 28]} y={-50} />
  </node>
));
