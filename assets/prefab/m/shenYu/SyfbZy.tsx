import { Text, view } from '#kit';
import { SyfbZy } from '#s/m/newAct/shenYu/dungeon/scene/v/SyfbZy';

export default view(SyfbZy, (self) => (
  <node name="SyfbZy">
    <node name="nodeZy" node={self.nodeZy} y={46}>
      <sprite src="i/m/newAct/shenYu/shenyudi" />
      <Text name="label" ref={self.label} role="count" fontSize={30} color="#a8431c" outline={['#fff4d8', 2]} y={6} />
    </node>
  </node>
));
