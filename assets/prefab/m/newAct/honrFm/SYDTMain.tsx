import { view } from '#kit';
import { SYDTMain } from '#s/m/newAct/honrFm/v/SYDTMain';

export default view(
  SYDTMain,
  (self) => (
    <node name="SYDTMain">
      <node name="Node1" node={self.Node1} />
    </node>
  ),
  { defultTitle: '神域殿堂', dontChangeTitleByBtn: true },
);
