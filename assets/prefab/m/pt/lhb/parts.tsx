import type { Label } from '#engine';
import type { Bindings, NodeProps } from '#engine/markup';
import { Row, Text } from '#kit';

export function Balance({ money, ...props }: NodeProps & { money: Bindings<{ label: Label }>['label'] }) {
  return (
    <Row name="balance" height={64} {...props}>
      <sprite src="i/m/pt/redBag/packet" size={[64, 64]} />
      <Text name="money" ref={money} role="number" fontSize={52} color="#d8321f" />
      <Text role="heading" text="元" />
    </Row>
  );
}
