import { prefab } from '#engine/markup';
import { art, Btn, Card, Row, Text, view } from '#kit';
import { BOSSIt } from '#s/m/boss/v/BOSSIt';

export default view(
  BOSSIt,
  (self) => (
    <Card name="BOSSIt" size={[648, 136]}>
      <sprite src={art('medal-red')} size={[112, 112]} x={-254} />
      <sprite ref={self.head} size={[90, 90]} x={-254} />
      <Text ref={self.bossName} role="heading" fontSize={26} align="left" x={-186} y={42} />
      <Text ref={self.power} role="number" fontSize={19} align="right" x={130} y={41} />
      <Row node={self.rewards} anchor={[0, 0.5]} x={-186} y={-20} gap={10} />
      <Text name="LabelNum" ref={self.times} fontSize={20} x={228} y={41} />
      <Text name="state" ref={self.state} role="name" fontSize={24} size={[170, 34]} x={228} y={-12} />
      <Btn name="BtnChall" node={self.btn_cal} text="挑战" width={156} x={228} y={-16} onTap={self.fight} />
      <Btn
        name="BtnSweep"
        node={self.btn_sweep}
        tone="jade"
        text="扫荡"
        width={156}
        x={228}
        y={-16}
        onTap={self.sweep}
      />
    </Card>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
