import { Rich, RoundBtn, Text, view } from '#kit';
import { FACT, HEAD_LEFT, LINES, NAME, Popup, Rule, Section, TITLE, WIDTH } from '#prefab/com/bag/popupParts';
import { SkillCell } from '#prefab/com/growth';
import { CSkTp1 } from '#s/com/v/CSkTp1';

export default view(CSkTp1, (self) => (
  <Popup self={self}>
    <sprite name="head" src="i/m/tips/bg_tips_lan" size={[WIDTH, 156]}>
      <SkillCell ref={self.cell} side={108} x={-202} />
      <Text {...NAME} name="name" ref={self.skillName} />
      <Text {...FACT} name="kind" ref={self.kind} x={HEAD_LEFT} />
      <Text {...FACT} name="state" ref={self.state} x={HEAD_LEFT} y={-40} />
      <RoundBtn kind="close" name="btnClose" onTap={self.colse} x={WIDTH / 2} y={78} />
    </sprite>
    <Section>
      <Text {...TITLE} text="【技能效果】" />
      <Rich {...LINES} name="description" ref={self.description} fontSize={23} />
    </Section>
    <Section name="conditionBlock" node={self.conditionBlock}>
      <Rule />
      <Text {...TITLE} text="【激活条件】" />
      <Rich {...LINES} name="condition" ref={self.condition} fontSize={23} />
    </Section>
  </Popup>
));
