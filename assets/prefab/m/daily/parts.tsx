/** What the pages of the daily window share. */

import type { Label, Sprite } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, BigPage, Gap, Row, type Tappable, Text, tappable } from '#kit';

const TAB = [154, 46] as const;

/** A sub-page's button, with the faces "off" and "on". */
export function PageTab({ text, onTap, ...props }: NodeProps & Tappable & { text: string }) {
  const face = (name: string, tone: string) => (
    <sprite name={name} src={art(`button-${tone}-s-up`)} size={TAB} active={name === 'off'}>
      <Text role="heading" text={text} fontSize={26} size={[136, 36]} />
    </sprite>
  );
  return tappable(
    <node size={[TAB[0], 52]} {...props}>
      {face('off', 'paper')}
      {face('on', 'amber')}
    </node>,
    { onTap },
  );
}

/** The row of `PageTab`s, above the pages that they show. */
export function TabRow({ children }: Pick<NodeProps, 'children'>) {
  return (
    <BigPage>
      <Row size={[652, 52]} gap={12} justify="start">
        {children}
      </Row>
    </BigPage>
  );
}

/** A page under a `TabRow`. */
export function SubPage({ children, ...props }: Parameters<typeof BigPage>[0]) {
  return (
    <BigPage gap={10} {...props}>
      <Gap size={50} />
      {children}
    </BigPage>
  );
}

/** An item's small icon and an amount. */
export function Price({
  icon,
  amount,
  ...props
}: NodeProps & { icon?: Settings<Sprite>['ref']; amount?: Settings<Label>['ref'] }) {
  return (
    <Row name="price" gap={4} height={34} {...props}>
      <sprite name="SpriteProp" ref={icon} size={[34, 34]} />
      <Text name="LabelProp" ref={amount} role="number" color="#8d4a2c" />
    </Row>
  );
}
