/*
 * Describes a stone in a popup: name and source beside the icon, then its effect and its
 * description.
 */
import { Rich, Text, view } from '#kit';
import { FACT, HEAD_LEFT, INDENTED, NAME, Popup, Section, TITLE, WIDTH } from '#prefab/com/bag/popupParts';
import { SthTip } from '#s/m/gem/v/SthTip';

/**
 * The head is laid out here instead of using TreasureHead, as there is no figure to show. The
 * source starts 68 to the right of its fixed label, so a longer label would run into it.
 */
export default view(SthTip, (self) => (
  <Popup self={self}>
    <sprite name="head" src="i/m/tips/bg_tips_zi" size={[WIDTH, 140]}>
      <sprite name="icon" ref={self.icon} size={[100, 100]} x={-202} />
      <Text {...NAME} ref={self.Lb_Nm} y={24} />
      <Text {...FACT} text="来源：" x={HEAD_LEFT} y={-26} />
      <Text {...FACT} ref={self.Lb_LY} x={HEAD_LEFT + 68} y={-26} />
    </sprite>
    <Section>
      <Text {...TITLE} text="【作用】" />
      <Rich {...INDENTED} ref={self.Ric_ZY} />
      <Text {...TITLE} text="【描述】" />
      <Rich {...INDENTED} ref={self.Ric_Des} />
    </Section>
  </Popup>
));
