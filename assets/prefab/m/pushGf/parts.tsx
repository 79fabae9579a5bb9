import type { Bindings, NodeProps } from '#engine/markup';
import { art, Card, COLOR, Picture, Plate, Text } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import type { PushedGiftPage } from '#s/m/pushGf/v/PushedGiftPage';

type Page = Pick<Bindings<PushedGiftPage>, 'colse' | 'title' | 'desc' | 'worth' | 'items' | 'time'>;
type Props = Pick<NodeProps, 'name' | 'children'> & { self: Page; vista: string; gift: string };

/** Its children are the buttons. */
export function GiftPopup({ self, name, vista, gift, children }: Props) {
  return (
    <Popup self={self} name={name} size={[650, 690]} title="限时礼包" label={{ ref: self.title }}>
      <Picture src={`i/com/top/${vista}`} size={[590, 260]}>
        <sprite src={art('rays')} color={COLOR.gold} size={[250, 250]} />
        <sprite src={`i/m/pushGf/${gift}`} y={20} />
        <sprite src={art('tag')} size={[170, 46]} x={190} y={88}>
          <Text ref={self.worth} role="count" fontSize={26} />
        </sprite>
        <Plate size={[540, 44]} y={-96}>
          <Text ref={self.desc} role="light" size={[520, 34]} />
        </Plate>
      </Picture>
      <Card deep size={[590, 170]}>
        <ItemRow node={self.items} side={98} gap={30} />
      </Card>
      <Text name="time" ref={self.time} role="number" size={[400, 34]} />
      <node size={[590, 80]}>{children}</node>
    </Popup>
  );
}
