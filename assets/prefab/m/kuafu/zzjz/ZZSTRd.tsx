import { Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZZSTRd } from '#s/m/kuaFu/zzjz/v/ZZSTRd';

const REWARDS = { 挑战奖励: '刷新星级时获得', 协助奖励: '再次通关时获得', 雇佣奖励: '受雇的玩家获得' };

export default view(ZZSTRd, (self) => (
  <DialogPage name="ZZSTRd" size={[650, 520]}>
    {Object.entries(REWARDS).map(([title, note], at) => (
      <Card size={[590, 132]}>
        <Text role="heading" text={title} x={-196} y={18} />
        <Text role="caption" text={note} x={-196} y={-22} />
        <ItemRow node={self.rows[at]} side={88} x={90} />
      </Card>
    ))}
  </DialogPage>
));
