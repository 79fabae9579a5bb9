import type { Bindings, NodeProps } from '#engine/markup';
import { Btn, Card, COLOR, Column, Scroll, Text } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { RankedPanel } from '#s/m/result/v/ranked/RankedPanel';

type Self = { self: Omit<Bindings<RankedPanel>, 'init'> };

export function RewardStrip({ self }: Self) {
  return (
    <Scroll
      name="rewards"
      node={self.rewards}
      horizontal
      size={[590, 164]}
      ground={<Card deep />}
      inset={8}
      padding={10}
    >
      <ItemRow node={self.gdsPnt} side={92} gap={20} height={122} />
    </Scroll>
  );
}

/** The children stand between the hint and the button. */
export function Ranked({ self, children }: Self & NodeProps) {
  return (
    <node size={[660, 500]}>
      <Column name="blocks" node={self.layout} gap={14}>
        <Text name="failTip" ref={self.failTip} color={COLOR.red} fontSize={24} />
        {children}
        <Btn name="bConfirm" form="l" width={280} label={{ ref: self.buttonText }} onTap={self.onClose} />
      </Column>
    </node>
  );
}
