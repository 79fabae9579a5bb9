import type { NodeProps } from '#engine/markup';
import { art, Card, Scroll, Text, type TextProps } from '#kit';

type Holder = NodeProps['node'];

/** The foot of a page's picture: a boss on its dais. Children count from the boss's feet. */
export function Dais({ figure, children, ...props }: NodeProps & { figure: Holder }) {
  return (
    <node name="dais" {...props}>
      <sprite src={art('dais')} y={-10} scale={0.86} />
      <node name="figure" node={figure} scale={1.15} />
      {children}
    </node>
  );
}

export function BossName(props: TextProps) {
  return <Text name="bossName" role="title" fontSize={44} align="left" {...props} />;
}

/** Its cells scroll where there are more than fit. */
export function RewardCard({ name, title, cells }: { name?: string; title: string; cells: Holder }) {
  return (
    <Card name={name} size={[652, 108]}>
      <Text role="heading" text={title} fontSize={27} x={-250} />
      <Scroll horizontal content={cells} size={[494, 96]} x={71} gap={12} padding={0} />
    </Card>
  );
}
