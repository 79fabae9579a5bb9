import { view } from '#kit';
import { NamePlate, Stand, Vacant } from '#prefab/m/arena/parts';
import { TCPlay } from '#s/m/arena/topCpt/v/TCPlay';

export default view(TCPlay, (self) => (
  <node name="TCPlay">
    <Stand figure={self.n_role} y={-140} scale={1.35}>
      <Vacant node={self.n_ying} />
    </Stand>
    <node node={self.titleHolder} y={205} />
    <NamePlate first={{ text: '上届冠军' }} second={{ ref: self.nick }} width={260} y={-220} />
  </node>
));
