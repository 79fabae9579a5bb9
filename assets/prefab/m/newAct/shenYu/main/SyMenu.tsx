import { art, Plate, tappable, view } from '#kit';
import { SyMenu } from '#s/m/newAct/shenYu/v/widgets/SyMenu';

export default view(SyMenu, (self) => (
  <node name="SyMenu">
    <Plate name="bg" node={self.bg} size={[84, 130]} anchor={[0.5, 1]} />
    <node name="content" node={self.content} />
    <sprite name="jt" node={self.jt_node} src={art('arrow')} scale={0.7} y={-24} />
    <node name="red" node={self.red} x={30} y={-40} />
    {tappable(<sprite name="template" node={self.template} size={[72, 72]} active={false} />)}
  </node>
));
