import { Btn, Row, Text, view } from '#kit';
import { SYSJOver } from '#s/m/newAct/shenYu/v/season/SYSJOver';
import { SeasonNotice } from '../seasonPopup';

export default view(SYSJOver, (self) => (
  <SeasonNotice
    self={self}
    name="SYSJOver"
    vista="autumn"
    title="赛季结束"
    words="神域落幕"
    line="感谢诸位仙友并肩作战"
  >
    <Row gap={14} height={64}>
      <sprite src="i/m/bag/itIcon/78" size={[60, 60]} />
      <Text text="累计战功" />
      <Text ref={self.merit} role="number" fontSize={30} />
    </Row>
    <Btn name="BtnGo" form="l" text="下赛季再会" onTap={self.colse} />
  </SeasonNotice>
));
