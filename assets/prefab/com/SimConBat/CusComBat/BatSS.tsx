import { Btn, Plate, Row, Text, view } from '#kit';
import { BatSS } from '#m/battle/dev/BatSS';

export default view(BatSS, (self) => (
  <node name="BatSS" pin="screen">
    <Plate solid size={[560, 104]} pin={{ top: 246 }}>
      <Text name="status" ref={self.status} role="light" size={[530, 32]} y={28} />
      <Row y={-18}>
        <Btn name="back" form="s" tone="jade" text="上一步" onTap={self.back} />
        <Btn name="next" form="s" text="下一步" onTap={self.next} />
        <Btn name="run" form="s" tone="jade" text="连播" label={{ ref: self.runText }} onTap={self.runOrPause} />
        <Btn name="end" form="s" tone="red" text="结束" onTap={self.endFight} />
      </Row>
    </Plate>
  </node>
));
