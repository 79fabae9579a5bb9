import { prefab } from '#engine/markup';
import { art, Btn, Card, Row, Text, view } from '#kit';
import { BOSSIt } from '#s/m/boss/v/BOSSIt';

export default view(
  BOSSIt,
  (self) => (
    <Card name="BOSSIt" size={[648, 152]}>
      <sprite src={art('medal-red')} size={[112, 112]} x={-254} />
      <sprite ref={self.head} size={[90, 90]} x={-254} />
      <Text ref={self.bossName} role="heading" fontSize={26} align="left" x={-186} y={49} />
      <Text ref={self.power} role="number" fontSize={19} align="right" x={154} y={48} />
      <Row node={self.rewards} anchor={[0, 0.5]} x={-194} y={-20} gap={2} />
      <Text name="LabelNum" ref={self.times} fontSize={20} x={240} y={48} />
      <Text name="state" ref={self.state} role="name" fontSize={24} size={[144, 34]} x={240} y={-12} />
      <Btn name="BtnChall" node={self.btn_cal} text="挑战" width={136} x={240} y={-16} onTap={self.fight} />
      <Btn
        name="BtnSweep"
        node={self.btn_sweep}
        tone="jade"
        text="扫荡"
        width={136}
        x={240}
        y={-16}
        onTap={self.sweep}
      />
    </Card>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
