import { view } from '#kit';
import { AucP } from '#s/m/newAct/aunHse/v/AucP';

export default view(
  AucP,
  (self) => (
    <node name="AucP">
      <node name="sky" node={self.tabs[0]} />
      <node name="gate" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '通天拍卖,妖门拍卖' },
);
