import { art, COLOR, view } from '#kit';
import { Pointer } from '#prefab/m/guide/pointer';
import { SYGuideUI } from '#s/m/newAct/shenYu/syGuide/v/SYGuideUI';

export default view(SYGuideUI, (self) => (
  <node name="SYGuideUI">
    <sprite name="veil" node={self.veil} src={art('white')} color={COLOR.veil} pin="screen" active={false} />
    <Pointer self={self} />
  </node>
));
