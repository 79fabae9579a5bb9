/** The pieces of the two skill tips. */
import type { Label, RichText } from '#engine';
import type { Children, NodeProps, Slot } from '#engine/markup';
import { Rich, Row, Text, type TextProps } from '#kit';
import { LEFT, Rule, Section, TEXT_WIDTH, TITLE } from '#prefab/com/bag/popupParts';
import { SkillCell } from '#prefab/com/growth';
import type { SkItem } from '#s/com/v/SkItem';

/** The children are the line under the name. */
export function SkillHead({ cell, title, children }: { cell: Slot<SkItem>; title: Slot<Label>; children?: Children }) {
  return (
    <node name="head" size={[TEXT_WIDTH, 112]}>
      <SkillCell ref={cell} x={LEFT + 48} y={-6} />
      <Text name="skillName" ref={title} role="name" fontSize={30} align="left" x={LEFT + 116} y={16} />
      <Row name="level" height={32} gap={2} anchor={[0, 0.5]} x={LEFT + 116} y={-28}>
        {children}
      </Row>
    </node>
  );
}

export function TipBlock({ title, text, ...props }: NodeProps & { title: TextProps; text: Slot<RichText> }) {
  return (
    <Section {...props}>
      <Rule />
      <Text {...TITLE} {...title} />
      <Rich name="words" ref={text} role="light" fontSize={22} align="left" width={TEXT_WIDTH} x={LEFT} />
    </Section>
  );
}
