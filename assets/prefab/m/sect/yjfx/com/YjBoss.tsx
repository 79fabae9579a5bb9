/*
 * Lays out a boss's panel, with its name, title, bar and picture and a countdown that starts
 * hidden, and apart from it a hidden strip for a log line.
 */
import { COLOR, Plate, Text, view } from '#kit';
import { SmoothBar } from '#prefab/com/widgets';
import { YjBoss } from '#s/m/sect/yjfx/v/race/YjBoss';

/**
 * head, fgtUIP and aniUIP share x = -142 in this order, so what is put into the last lies on top.
 * The log's labels have names but no refs, so whatever fills them has to find them as Label1 and
 * Label2.
 */
export default view(YjBoss, (self) => (
  <node name="YjBoss">
    <Plate name="panel" solid size={[390, 120]} x={-140} y={336}>
      <Text ref={self.nameLab} name="boss" role="title" fontSize={24} align="left" x={-92} y={38} />
      <Text ref={self.titleLab} name="title" role="light" fontSize={18} align="right" x={182} y={38} />
      <SmoothBar ref={self.pgr} tone="red" size={[270, 26]} x={46} y={2} />
      <sprite ref={self.head} name="head" size={[72, 72]} x={-142} />
      <node name="fight" node={self.fgtUIP} x={-142} />
      <node name="hit" node={self.aniUIP} x={-142} />
      <node name="time" node={self.timeBox} y={-38} active={false}>
        <Text role="light" text="逃跑倒计时" fontSize={18} x={0} />
        <Text ref={self.timeLab} role="count" color={COLOR.gold} fontSize={19} x={100} />
      </node>
    </Plate>
    <Plate name="log" node={self.logTpl} solid size={[560, 40]} active={false}>
      <Text name="Label1" role="count" color={COLOR.gold} fontSize={18} align="right" size={[150, 26]} x={-118} />
      <Text name="Label2" role="light" fontSize={18} align="left" size={[380, 26]} x={-108} />
    </Plate>
  </node>
));
