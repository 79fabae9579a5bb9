import { Bar, view } from '#kit';
import { BossHpBar } from '#s/m/com/v/BossHpBar';

export default view(BossHpBar, (self) => (
  <node name="BossHpBar" size={[240, 52]}>
    <Bar
      name="shield"
      node={self.SNode[1]}
      tone="blue"
      size={[220, 22]}
      y={14}
      label={{ name: 'LabelDef', fontSize: 17 }}
    />
    <Bar name="health" node={self.SNode[0]} tone="red" size={[240, 26]} y={-12} label={{ name: 'LabelHp' }} />
  </node>
));
