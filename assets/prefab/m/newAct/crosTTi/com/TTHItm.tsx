import { art, Row, Text, view } from '#kit';
import { TTHItm } from '#s/m/com/v/ladder/TTHItm';

export default view(TTHItm, (self) => (
  <node name="TTHItm" size={[124, 146]}>
    <sprite name="sp_bg" ref={self.sp_bg} src={art('cell-0')} size={[104, 104]} y={14} />
    <sprite name="ground" ref={self.ground} size={[76, 100]} y={14} />
    <sprite name="sp_icon" ref={self.sp_icon} size={[86, 86]} y={14} />
    <sprite name="sp_qua" ref={self.sp_qua} scale={0.7} x={34} y={54} />
    <Text name="lbl_lv" ref={self.lbl_lv} role="count" fontSize={18} y={-23} />
    <Row name="nde_star" node={self.nde_star} gap={2} height={24} x={-30} y={54}>
      <sprite src={art('star-on')} size={[24, 24]} />
      <Text name="lbl_starN" ref={self.lbl_starN} role="count" fontSize={18} />
    </Row>
    <Text name="lbl_name" ref={self.lbl_name} role="name" fontSize={20} size={[120, 28]} y={-54} />
  </node>
));
