import { COLOR, Plate, Text, tappable, view } from '#kit';
import { SYTask } from '#s/m/newAct/shenYu/v/widgets/SYTask';

export default view(SYTask, (self) =>
  tappable(
    <Plate name="SYTask" solid size={[300, 92]}>
      <node name="complt" node={self.complt} active={false} />
      <Text name="label_name" ref={self.label_name} role="light" color={COLOR.gold} align="left" x={-136} y={20} />
      <Text
        name="label_progress"
        ref={self.label_progress}
        role="count"
        fontSize={20}
        outline={['#fff4e0', 2]}
        align="left"
        x={-136}
        y={-18}
      />
      <node name="awards" node={self.award_content} x={-54} y={-18}>
        {[0, 1].map((at) => (
          <node name={`award${at}`}>
            <sprite name="icon" />
            <Text name="value" role="count" fontSize={20} align="left" x={28} />
          </node>
        ))}
      </node>
      <sprite name="guide" node={self.guide} src="i/m/guide/hand" scale={0.7} x={150} y={-36} active={false} />
    </Plate>,
    { onTap: self.on_task_clicked },
  ),
);
