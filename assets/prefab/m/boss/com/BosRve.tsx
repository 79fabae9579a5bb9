import { art, Btn, COLOR, Plate, RoundBtn, Text, view } from '#kit';
import { BosRve } from '#s/m/boss/v/card/BosRve';

export default view(BosRve, (self) => (
  <node name="BosRve">
    <Plate solid size={[300, 140]} x={-110} y={230}>
      <sprite src={art('medal-red')} size={[104, 104]} x={-88} />
      <sprite ref={self.icon} size={[82, 82]} x={-88} />
      <Text ref={self.nick} role="title" fontSize={27} x={50} y={42} />
      <Text role="light" text="已复活" color={COLOR.gold} fontSize={19} x={50} y={10} />
      <Btn name="figBtn" form="s" text="前往挑战" width={144} x={50} y={-34} onTap={self.go} />
      <RoundBtn name="clsBtn" kind="close" x={144} y={64} scale={0.8} onTap={self.dismiss} />
    </Plate>
  </node>
));
