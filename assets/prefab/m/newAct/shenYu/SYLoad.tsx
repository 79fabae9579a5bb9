import { Bar, Text, view } from '#kit';
import { SYLoad } from '#s/m/newAct/shenYu/main/v/SYLoad';

export default view(SYLoad, (self) => (
  <node name="SYLoad" size={[960, 1600]}>
    <sprite name="bg" ref={self.bg} size={[960, 1600]} />
    <sprite name="Sprite" ref={self.title} y={360} />
    <Bar ref={self.bar} tone="amber" size={[660, 28]} y={-486} />
    <node name="role" node={self.role} size={[110, 110]} x={-305} y={-470}>
      <Text name="per" ref={self.label_per} role="count" fontSize={26} outline={['#2b1408', 3]} text="0%" y={150} />
    </node>
    <Text name="tips" ref={self.label_tips} role="count" fontSize={24} outline={['#2b1408', 3]} y={-532} />
  </node>
));
