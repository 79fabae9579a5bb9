/*
 * Lays out the skill popup for WZSkTip: the skill itself, its present and next effects, and a
 * condition. Both effects sit in columns of their own, so the class can hide one along with its
 * heading. The present heading is fixed, while the others get their text through refs.
 */
import { Column, Heading, Rich, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { WZSkTip } from '#s/m/role/WZTZ/v/WZSkTip';

export default view(WZSkTip, (self) => (
  <Popup self={self} name="WZSkTip" size={[560, 520]} title="套装技能">
    <SkillCell ref={self.cell} side={98} />
    <Text ref={self.skillName} role="name" fontSize={28} />
    <Column node={self.now} width={480}>
      <Heading line={130} text="当前效果" />
      <Rich ref={self.nowText} width={480} />
    </Column>
    <Column node={self.next} width={480}>
      <Heading line={130} label={{ ref: self.nextTitle }} />
      <Rich ref={self.nextText} width={480} />
    </Column>
    <Heading line={130} label={{ ref: self.conditionTitle }} />
    <Text ref={self.condition} />
  </Popup>
));
