import { Plate, Text, view } from '#kit';
import { SyOper } from '#s/m/newAct/shenYu/main/v/SyOper';

/** Round the cell: the middle of two buttons lies higher, so that the figure below stays in sight. */
const SLOTS = {
  left: [-104, 34],
  right: [104, 34],
  center: [0, 96],
  center1: [-46, 108],
  center2: [46, 108],
} as const;

const slot = ([name, [x, y]]: [string, readonly [number, number]]) => (
  <node name={name} size={[84, 92]} x={x} y={y}>
    <sprite name="icon" size={[82, 82]} />
  </node>
);

export default view(SyOper, (self) => (
  <node name="SyOper">
    <sprite name="frame" node={self.node_opers} src="i/m/newAct/shenYu/frame" size={[231, 122]} />
    <node name="opers" node={self.opersNode}>
      {Object.entries(SLOTS).map(slot)}
    </node>
    <node name="fq" node={self.fq} active={false}>
      <Plate solid size={[230, 40]} y={-62}>
        <Text ref={self.fqTime} role="count" fontSize={19} />
      </Plate>
      <node name="pray" node={self.fqPray} size={[84, 92]} x={-104} y={34}>
        <sprite src="i/m/newAct/shenYu/btn_qidao" size={[82, 82]} />
      </node>
      <node name="give" node={self.fqGive} size={[84, 92]} x={104} y={34}>
        <sprite src="i/m/newAct/shenYu/btn_fangqi" size={[82, 82]} />
      </node>
    </node>
    <Plate name="time" node={self.time} solid size={[150, 36]} y={-96} active={false}>
      <Text ref={self.timeText} role="count" fontSize={20} color="#8fd8ff" />
    </Plate>
    <Text name="name" ref={self.nameText} role="count" fontSize={22} color="#fff0c0" outline={['#2b1408', 3]} y={-60} />
  </node>
));
