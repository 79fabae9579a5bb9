import { Btn, Card, Text, view } from '#kit';
import { CfgItm } from '#m/battle/dev/cfg/CfgItm';

export default view(CfgItm, (self) => (
  <Card name="CfgItm" height={80}>
    <Text ref={self.lbl_BufId} role="number" align="left" size={[84, 30]} x={-304} />
    <Text ref={self.lal_Name} role="name" align="left" size={[250, 32]} x={-212} />
    <Text role="caption" text="效果" x={76} />
    <Text ref={self.lbl_BufType} role="number" align="left" x={100} />
    <Btn name="btn_Node" node={self.btn_Node} form="s" tone="jade" text="详情" onTap={self.showDetails} x={248} />
  </Card>
));
