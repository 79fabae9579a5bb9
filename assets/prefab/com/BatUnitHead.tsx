/*
 * Lays out a unit's head: a 92 pixel cell with a 78 pixel icon inside it, marks round the edges
 * and the name below. The parts are handed to `BatUnitHead` through `self`. The pet type and the
 * fighting mark start inactive, so they stay hidden until something activates them.
 */
import { art, Text, view } from '#kit';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';

export default view(BatUnitHead, (self) => (
  <node name="UnitHead" size={[112, 92]}>
    <sprite name="qua" ref={self.qua} src={art('cell-0')} size={[92, 92]} />
    <sprite name="head" ref={self.headIcon} size={[78, 78]} />
    <node name="borderBox" node={self.borderBox} />
    <sprite name="kind" ref={self.typeSp} x={-34} y={36} />
    <sprite name="petType" ref={self.petType} scale={0.8} x={32} y={36} active={false} />
    <sprite name="fighting" node={self.battleMark} src="i/m/temPrt/img_chuzhan" x={-26} y={-32} active={false} />
    <Text name="level" ref={self.petLevel} role="count" fontSize={17} align="right" x={42} y={-32} />
    <Text name="name" ref={self.nameLab} role="name" fontSize={19} size={[112, 26]} y={-61} />
  </node>
));
