/** What the shops' layouts share. */
import type { Label, Sprite } from '#engine';
import type { Bindings, NodeProps, Slot, SpriteProps } from '#engine/markup';
import { art, Btn, Field, Row, StepBtn, Strip, Text } from '#kit';
import type { CountedBuy } from '#s/m/shopM/v/CountedBuy';

type Counting = Pick<Bindings<CountedBuy>, 'BuyNum' | 'lessTen' | 'lessOne' | 'moreOne' | 'moreTen'>;

export function Counter({ self }: { self: Counting }) {
  return (
    <Row name="counter" gap={10}>
      <Btn name="Min10" text="-10" tone="paper" form="s" width={88} onTap={self.lessTen} />
      <StepBtn name="Min1" kind="minus" onTap={self.lessOne} />
      <Field name="BuyNum" ref={self.BuyNum} align="center" width={150} box={{ numeric: true, maxLength: 6 }} />
      <StepBtn name="Plus1" kind="plus" onTap={self.moreOne} />
      <Btn name="Plus10" text="+10" tone="paper" form="s" width={88} onTap={self.moreTen} />
    </Row>
  );
}

type PriceProps = NodeProps & { text?: string; icon: Slot<Sprite>; amount: Slot<Label> };

export function Price({ text, icon, amount, children, ...props }: PriceProps) {
  return (
    <Row name="price" height={36} gap={6} {...props}>
      {text !== undefined && <Text text={text} />}
      <sprite name="currency" ref={icon} size={[34, 34]} />
      <Text name="amount" ref={amount} role="number" fontSize={25} />
      {children}
    </Row>
  );
}

/** A small red flag on a goods. Its text is the child "Label". */
export function Tag({ text, width = 62, ...props }: NodeProps & { text?: string }) {
  return (
    <node size={[width, 30]} {...props}>
      <sprite src={art('button-red-s-up')} size={[width / 0.68, 46]} scale={0.68} />
      <Text role="count" fontSize={18} text={text} y={1} />
    </node>
  );
}

export function Purse({ icon, amount, ...props }: NodeProps & { icon: SpriteProps; amount: Slot<Label> }) {
  return (
    <Strip name="purse" size={[240, 40]} {...props}>
      <Text text="拥有" align="left" x={-104} />
      <sprite size={[34, 34]} x={-36} {...icon} />
      <Text ref={amount} role="number" fontSize={23} align="left" x={-12} />
    </Strip>
  );
}
