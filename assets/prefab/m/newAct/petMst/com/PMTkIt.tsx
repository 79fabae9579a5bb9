import { BIG, Btn, Card, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PMTkIt } from '#s/m/newAct/petMst/v/PMTkIt';
import { Claimed } from '../../welfre/parts';

const side = { x: 236 };

export default view(PMTkIt, (self) => (
  <Card name="PMTkIt" size={[BIG.width, 104]}>
    <ItemCell name="prize" node={self.n_prize} side={80} x={-268} />
    <Text ref={self.t_Name} role="body" fontSize={24} align="left" size={[300, 32]} x={-212} y={18} />
    <Text name="progress" ref={self.t_Pro} role="number" align="left" x={-212} y={-20} />
    <Btn name="go" node={self.btn_Go} tone="jade" width={144} text="前往" {...side} onTap={self.go} />
    <Btn name="get" node={self.btn_Gain} width={144} text="领取" {...side} active={false} onTap={self.claim} />
    <Claimed node={self.n_Gain} scale={0.8} {...side} />
  </Card>
));
