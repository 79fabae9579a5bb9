import { Btn, Card, CELL, Rich, Text, view } from '#kit';
import { SYXDDI } from '#s/m/newAct/shenYu/main/v/SYXDDI';

export default view(SYXDDI, (self) => (
  <node name="SYXDDI" size={[590, 104]}>
    <Card size={[590, 100]}>
      <node name="icon" node={self.nod_icon} size={[CELL.row, CELL.row]} x={-236} />
      <Text ref={self.lab_name} role="name" align="left" x={-184} y={24} />
      <Text role="caption" text="拥有：" align="left" x={-30} y={24} />
      <Text ref={self.lab_num} role="number" align="left" x={24} y={24} />
      <Rich ref={self.lab_iconDes} fontSize={19} align="left" x={-184} y={-16} maxWidth={330} />
      <Btn node={self.btn_use} form="s" tone="jade" text="使用" label={{ ref: self.useText }} x={224} />
    </Card>
  </node>
));
