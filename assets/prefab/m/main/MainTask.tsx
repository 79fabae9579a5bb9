import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { MainTask } from '#s/m/main/MainTask';
import { STAGE_Y } from './parts';

const SIZE = [226, 74] as const;

export default view(MainTask, (self) => (
  <node name="line">
    {tappable(
      <node name="MainTask" node={self.plate} size={SIZE} x={-237} y={STAGE_Y - 36}>
        <Plate size={SIZE} />
        <Plate size={SIZE} opacity={140} />
        <node name="claimable" node={self.claimable} active={false}>
          <sprite src={art('cell-chosen')} size={[SIZE[0] - 8, SIZE[1] - 8]} />
          <Badge x={106} y={32} />
        </node>
        <Text role="title" text="任务" fontSize={26} align="left" x={-100} y={16} />
        <Text name="progress" ref={self.progress} role="count" fontSize={19} align="right" x={98} y={16} />
        <Text name="goal" ref={self.goal} role="light" fontSize={20} align="left" size={[198, 28]} x={-98} y={-15} />
      </node>,
      { onTap: self.onTap },
    )}
  </node>
));
