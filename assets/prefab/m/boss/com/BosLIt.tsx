import { art, Bar, Btn, Card, COLOR, Text, view } from '#kit';
import { BosLIt } from '#s/m/boss/v/stamina/BosLIt';

export default view(BosLIt, (self) => (
  <Card name="BosLIt" size={[586, 100]}>
    <sprite src={art('medal-purple')} size={[88, 88]} x={-234} />
    <sprite ref={self.sp_hd} size={[70, 70]} x={-234} />
    <Text ref={self.lbl_name} role="heading" fontSize={27} align="left" x={-176} y={20} />
    <Text ref={self.lbl_lv} role="caption" align="right" x={104} y={18} />
    <Bar ref={self.pro_hp} tone="red" size={[280, 24]} x={-36} y={-20} label={{ ref: self.lbl_hp }} />
    <Text ref={self.lbl_rbnTime} color={COLOR.red} align="left" x={-176} y={-20} />
    <sprite node={self.killed_node} src="i/m/boss/slain" x={204} />
    <Btn name="btn_fgt" node={self.btn_fgt} text="挑战" width={140} x={204} onTap={self.fight} />
    <sprite node={self.fgting_node} src="i/m/boss/fighting" x={-234} y={-30} />
  </Card>
));
