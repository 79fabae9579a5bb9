/*
 * Describes a treasure with a limited term: type and level in the head, time left, attributes and
 * description, then its actions. The sections get their text through self, and even the second
 * title is set there.
 */
import { Btn, Gap, Rich, Row, Text, view } from '#kit';
import { FACT, INDENTED, LINES, Popup, Rule, Section, TITLE } from '#prefab/com/bag/popupParts';
import { Countdown } from '#prefab/com/widgets';
import { GemTp2 } from '#s/m/gem/v/GemTp2';
import { TreasureHead } from '../parts';

/**
 * The head's row has a gap of only 2, which keeps each label next to its value; the Gap of 24 then
 * parts type from level. The countdown and the expired notice have separate handles, since they
 * stand for opposite states. Each button has its own node besides the one for the whole row, so
 * they can be hidden singly or together.
 */
export default view(GemTp2, (self) => (
  <Popup self={self}>
    <TreasureHead self={self}>
      <Text {...FACT} text="类型：" />
      <Text {...FACT} ref={self.BwName} />
      <Gap size={24} />
      <Text {...FACT} text="等级：" />
      <Text {...FACT} ref={self.lv} />
    </TreasureHead>
    <Countdown
      ref={self.timeLb}
      role="light"
      color="#46ff69"
      fontSize={23}
      prefix="剩余时间："
      timeFm="d天H小时i分钟s秒"
    />
    <Text name="Notime" node={self.Notime} role="light" color="#ff4242" fontSize={25} text="已过期" />
    <Section>
      <Text {...TITLE} text="【基础属性】" />
      <Rich {...INDENTED} ref={self.JC_atr} />
    </Section>
    <Section>
      <Text {...TITLE} ref={self.atrDes} />
      <Rich {...INDENTED} ref={self.atr_add} />
    </Section>
    <Section>
      <Rule />
      <Rich {...LINES} ref={self.labDesc} />
    </Section>
    <Row name="buttons" node={self.btn_node} gap={40}>
      <Btn name="btn_ast" node={self.btn_ast} text="助手" tone="jade" onTap={self.openAssistant} />
      <Btn name="BT_XF" node={self.BT_XF} text="续费" onTap={self.renew} />
      <Btn name="BT_act" node={self.BT_act} text="激活" onTap={self.activate} />
    </Row>
  </Popup>
));
