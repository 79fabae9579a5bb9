import { Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZZSTRd } from '#s/m/kuaFu/zzjz/v/ZZSTRd';

const REWARDS = ['挑战奖励', '协助奖励', '雇佣奖励'];

export default view(ZZSTRd, (self) => (
  <DialogPage name="ZZSTRd" size={[650, 520]}>
    {REWARDS.map((title, at) => (
      <Card size={[590, 132]}>
        <Text role="heading" text={title} x={-196} />
        <ItemRow node={self.rows[at]} side={88} x={90} />
      </Card>
    ))}
  </DialogPage>
));
