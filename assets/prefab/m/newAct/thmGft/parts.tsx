import type { Bindings, NodeProps } from '#engine/markup';
import { Badge, Btn, Card } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import type { ThmPag } from '#s/m/newAct/thmGft/v/ThmPag';

type Page = Pick<Bindings<ThmPag>, 'colse' | 'rewards' | 'buyBtn' | 'buyText' | 'claimDot' | 'buy'>;
type Props = Pick<NodeProps, 'name' | 'children'> & { self: Page; title: string; height?: number };

/** Its children, the picture first, stand above the rewards and the button. */
export function GiftPage({ self, name, title, height = 690, children }: Props) {
  return (
    <Popup self={self} name={name} size={[650, height]} title={title}>
      {children}
      <Card deep size={[590, 132]}>
        <ItemRow node={self.rewards} side={98} gap={18} />
      </Card>
      <Btn name="buy" node={self.buyBtn} form="l" text="敬请期待" label={{ ref: self.buyText }} onTap={self.buy}>
        <Badge node={self.claimDot} active={false} x={108} y={30} />
      </Btn>
    </Popup>
  );
}
