import { Btn, Card, COLOR, Column, Text, view } from '#kit';
import { Cost, SkillCell } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { TalTip } from '#s/m/skill/v/pages/TalTip';

export default view(TalTip, (self) => (
  <Popup self={self} name="TalTip" size={[580, 480]} title="天赋">
    <node name="head" size={[500, 108]}>
      <SkillCell ref={self.icon} side={104} x={-190}>
        <node name="flash" node={self.aniNd} />
      </SkillCell>
      <Text name="name" ref={self.nameLb} role="name" fontSize={30} align="left" x={-116} y={22} />
      <Text name="level" ref={self.level} align="left" x={-116} y={-22} />
    </node>
    <Card deep size={[500, 112]}>
      <Text text="当前效果" align="left" x={-226} y={24} />
      <Text name="now" ref={self.now} align="left" x={-110} y={24} />
      <Text text="下级效果" align="left" x={-226} y={-24} />
      <Text name="next" ref={self.next} color={COLOR.green} align="left" x={-110} y={-24} />
    </Card>
    <Column name="foot" size={[500, 130]} justify="center" gap={4}>
      <Cost ref={self.cost} />
      <Btn name="raise" node={self.button} form="l" text="升级" label={{ ref: self.buttonText }} onTap={self.raise} />
      <Text name="reason" ref={self.reason} fontSize={25} color={COLOR.red} />
    </Column>
  </Popup>
));
