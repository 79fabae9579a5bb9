import { Btn, Check, Text, view } from '#kit';
import { SYS2Op } from '#s/m/newAct/shenYu/v/season/SYS2Op';
import { SeasonNotice } from '../newAct/shenYu/seasonPopup';

export default view(SYS2Op, (self) => (
  <SeasonNotice
    self={self}
    name="SYS2Op"
    vista="heaven"
    title="神域开启"
    words="神域争霸"
    line="占领土地，夺取神坛，登临神位"
    stays
  >
    <Text name="LabelTime" ref={self.LabelTime} role="number" fontSize={24} />
    <Btn name="BtnGo" form="l" text="前往神域" onTap={self.go} />
    <Check name="TogTip" ref={self.TogTip} text="本赛季不再提示" />
  </SeasonNotice>
));
