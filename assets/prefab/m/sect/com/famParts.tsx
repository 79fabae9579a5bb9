import type { NodeProps } from '#engine/markup';
import { Card, place, Row, type Tappable, Text, tappable, VirtualList, type VirtualListProps } from '#kit';
import Grade from './FamSkil';

/** A picture that is a button, with its name below. */
export function IconBtn({
  src,
  text,
  onTap,
  children,
  ...props
}: NodeProps & Tappable & { src: string; text: string }) {
  return tappable(
    <node size={[100, 108]} {...props}>
      <sprite src={src} size={[78, 78]} y={12} />
      <Text role="count" color="#fff6dc" outline={['#3a1a0c', 2.6]} text={text} y={-38} />
      {children}
    </node>,
    { onTap },
  );
}

/** Its first child is the template of the others. */
export const Grades = (props: NodeProps) => (
  <Row gap={14} {...props} height={134}>
    {place(Grade, { active: false })}
  </Row>
);

export const WellList = (props: VirtualListProps) => (
  <VirtualList gap={4} inset={8} ground={<Card deep />} {...props} />
);
