/** What the treasures' layouts share. */
import type { Label, RichText, Sprite } from '#engine';
import type { Bindings, Children, NodeProps, Slot } from '#engine/markup';
import { COLOR, Rich, Row, Text } from '#kit';
import { FACT, HEAD_LEFT, Head, TEXT_WIDTH } from '#prefab/com/bag/popupParts';
import type { TreasureTip } from '#s/m/gem/v/TreasureTip';

/**
 * Pick limits the demand to the five slots the head uses, so a tip can pass its whole self.
 * Without figureName the caption simply keeps its fixed text.
 */
type HeadProps = {
  self: Pick<Bindings<TreasureTip>, 'colse' | 'iBg' | 'cnt' | 'Name' | 'Fv'>;
  figureName?: Slot<Label>;
  children?: Children;
};

/** `children` make the line between the name and the figure. */
export function TreasureHead({ self, figureName, children }: HeadProps) {
  // Three lines share the left edge HEAD_LEFT: the name at y 44, the caller's children in the
  // middle and the figure at y -42. The figure is a Row, so the number follows its caption even
  // when that is reworded. Gold is set after the FACT spread in order to win over its colour.
  return (
    <Head self={self} band={self.iBg} cell={self.cnt}>
      <Rich
        name="name"
        ref={self.Name}
        role="light"
        fontFamily="serif"
        fontSize={31}
        align="left"
        x={HEAD_LEFT}
        y={44}
      />
      <Row name="facts" anchor={[0, 0.5]} x={HEAD_LEFT} height={30} gap={2}>
        {children}
      </Row>
      <Row name="figure" anchor={[0, 0.5]} x={HEAD_LEFT} y={-42} height={36}>
        <Text {...FACT} ref={figureName} text="战力" color={COLOR.gold} />
        <Text ref={self.Fv} role="count" fontSize={26} color="#ffe27a" />
      </Row>
    </Head>
  );
}

/**
 * Asks just for three slots and not for a given class, so the lamp's page can use the line as well
 * as the tips.
 */
type SkillProps = NodeProps & { self: { skillIcon: Slot<Sprite>; skillName: Slot<Label>; skillText: Slot<RichText> } };

/**
 * Taking self out of the props leaves only node settings to pass on to the outer node.
 */
export function SkillLine({ self, ...props }: SkillProps) {
  // The spread comes after name and size, so a caller can override both; the lamp's page uses it
  // to set y to -34. The text hangs from its top left corner at y 12, so extra lines grow
  // downward, away from the skill's name, with 64 left before the node's lower edge.
  return (
    <node name="skill" size={[TEXT_WIDTH, 104]} {...props}>
      <sprite name="icon" ref={self.skillIcon} size={[84, 84]} x={-210} />
      <Text {...FACT} ref={self.skillName} fontSize={24} color={COLOR.gold} x={-152} y={32} />
      <Rich ref={self.skillText} role="light" fontSize={20} align="left" width={410} anchor={[0, 1]} x={-152} y={12} />
    </node>
  );
}
