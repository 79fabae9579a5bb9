import { Text, view } from '#kit';
import { SYS1Op } from '#s/m/newAct/shenYu/v/season/SYS1Op';
import { SeasonNotice } from '../seasonPopup';

export default view(SYS1Op, (self) => (
  <SeasonNotice self={self} name="SYS1Op" vista="storm" title="神域预告" words="神域将启" line="四大阵营，逐鹿神域">
    <Text text="新赛季正在筹备，距离开启还有" />
    <Text name="LabelTime" ref={self.LabelTime} role="number" fontSize={40} />
  </SeasonNotice>
));
