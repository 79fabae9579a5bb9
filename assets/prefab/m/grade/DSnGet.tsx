/*
 * Shows the reward popup on the rays of Celebration: a title picture, a stand whose Anim node is
 * left empty for the component, a name row and a countdown. A tap on the veil behind the stage
 * runs closeUI.
 */
import { art, Row, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { DSnGet } from '#s/m/grade/v/get/DSnGet';
import { Celebration } from './celebration';

/**
 * ndeQua and totemName start inactive, so the row shows lbl_Name alone until the component turns
 * them on.
 */
export default view(DSnGet, (self) => (
  <Celebration name="DSnGet" onTap={self.closeUI}>
    <sprite src="i/com/g/img_gongxihuode" y={400} />
    <node name="stand" y={-90}>
      <sprite src={art('dais')} y={-14} />
      <node name="Anim" node={self.Anim} />
    </node>
    <Row name="name" y={-232} height={56}>
      <sprite name="ndeQua" ref={self.ndeQua} active={false} />
      <Text name="lbl_Name" ref={self.lbl_Name} role="title" />
      <Text name="totemName" ref={self.totemName} role="count" fontSize={34} active={false} />
    </Row>
    <Countdown ref={self.timeLb} role="light" bTmFm={false} prefix="点击任意区域关闭(" suffix="s)" endLb="0" y={-330} />
  </Celebration>
));
