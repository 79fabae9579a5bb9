import { Btn, Card, Rich, Text, view } from '#kit';
import { CfgSKItm } from '#m/battle/dev/cfg/CfgSKItm';

export default view(CfgSKItm, (self) => (
  <Card name="CfgSKItm" height={128}>
    <Text ref={self.lbl_SkilId} role="number" align="left" size={[84, 30]} x={-304} y={36} />
    <Text ref={self.lal_Name} role="name" align="left" size={[180, 32]} x={-212} y={36} />
    <Text role="caption" text="等级" x={0} y={36} />
    <Text ref={self.lal_Level} role="number" align="left" x={24} y={36} />
    <Text ref={self.lbl_Type} role="caption" align="right" x={172} y={36} />
    <Rich ref={self.lbl_Desc} align="left" fontSize={19} width={476} x={-304} y={-18} />
    <Btn name="btn_Node" node={self.btn_Node} form="s" tone="jade" text="BUFF" onTap={self.showBuffs} x={248} />
  </Card>
));
