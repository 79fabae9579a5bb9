import { Btn, Text, view } from '#kit';
import { SYOpen } from '#s/m/newAct/shenYu/v/season/SYOpen';
import { SeasonNotice } from '../newAct/shenYu/seasonPopup';

export default view(SYOpen, (self) => (
  <SeasonNotice
    self={self}
    name="SYOpen"
    vista="moon"
    title="内域开启"
    words="内域争霸"
    line="阵营神兽降临，云顶天宫将启"
  >
    <Text ref={self.words} width={560} />
    <Text name="LabelTime" ref={self.LabelTime} role="number" fontSize={24} />
    <Btn name="BtnGo" form="l" text="我知道了" onTap={self.colse} />
  </SeasonNotice>
));
