import type { NodeProps } from '#engine/markup';
import { Text, view } from '#kit';
import { Stone } from '#s/com/item/v/Stone';
import { FACT, LEFT, Section, TEXT_WIDTH, TITLE } from '../popupParts';

export function StoneRows(props: NodeProps) {
  return (
    <Section name="nAttr" gap={2} {...props}>
      <node name="stone" size={[TEXT_WIDTH, 38]}>
        <sprite name="iIcon" size={[34, 34]} x={LEFT + 30} />
        <sprite name="iLock" src="i/com/b/img_suo2" size={[20, 24]} x={LEFT + 30} />
        <Text {...FACT} name="tName" fontSize={22} x={LEFT + 58} />
        <Text {...FACT} name="tAttr" fontSize={22} color="#46FF69" x={20} />
      </node>
    </Section>
  );
}

export default view(Stone, (self) => (
  <Section>
    <Text {...TITLE} text="【宝石属性】" />
    <StoneRows node={self.nAttr} />
  </Section>
));
