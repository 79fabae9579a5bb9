/*
 * Describes the lamp in a popup: permanent term, base attributes, inlaid stones and skill. The
 * head and the skill block come from the shared parts, which read their slots from the same self.
 */
import { Rich, Text, view } from '#kit';
import { FACT, INDENTED, LEFT, Popup, Section, TEXT_WIDTH, TITLE } from '#prefab/com/bag/popupParts';
import { LAMP_SOCKETS } from '#s/m/gem/ids';
import { AlaTip } from '#s/m/gem/v/AlaTip';
import { SkillLine, TreasureHead } from '../parts';

/**
 * The stone rows use the position in LAMP_SOCKETS, not its value, so stoneIcons, LabelLv and
 * LabelDesc must follow that order. Props written after a spread such as FACT override it, which
 * is how LabelAdd gets its own colour and moves to x 0, the second column.
 */
export default view(AlaTip, (self) => (
  <Popup self={self}>
    <TreasureHead self={self}>
      <Text {...FACT} text="永久生效" />
    </TreasureHead>
    <Section>
      <Text {...TITLE} text="【基础属性】" />
      <node name="attrs" size={[TEXT_WIDTH, 96]}>
        <Rich {...INDENTED} ref={self.LabelCurr} width={220} />
        <Text {...FACT} ref={self.LabelAdd} color="#7fd8ff" lineHeight={31} x={0} />
      </node>
      <Text {...TITLE} text="【原石镶嵌】" />
      {LAMP_SOCKETS.map((_, index) => (
        <node name={`stone${index}`} size={[TEXT_WIDTH, 38]}>
          <sprite ref={self.stoneIcons[index]} size={[34, 34]} x={LEFT + 28} />
          <Rich ref={self.LabelLv[index]} role="light" align="left" x={LEFT + 54} />
          <Rich ref={self.LabelDesc[index]} role="light" align="left" x={0} />
        </node>
      ))}
      <Text {...TITLE} text="【神灯技能】" />
      <SkillLine self={self} />
    </Section>
  </Popup>
));
