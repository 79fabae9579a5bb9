import type { Bindings } from '#engine/markup';
import { art, Badge, Btn, Card, Text, VirtualList } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { DayOffer } from '#s/m/fstPay/v/DayOffer';

export const WIDTH = 600;

type Offer = Pick<Bindings<DayOffer>, 'list' | 'renderDay' | 'buyBtn' | 'price' | 'getBtn' | 'note' | 'buy' | 'claim'>;

const day = (
  <Card name="DayPrize" size={[WIDTH, 104]}>
    <Text name="day" role="heading" x={-240} />
    <ItemRow fits={4} anchor={[0, 0.5]} gap={10} x={-180} />
    <Text name="due" role="number" text="可领取" fontSize={24} x={236} />
    <sprite name="got" src={art('seal-claimed')} scale={0.75} x={236} />
  </Card>
);

export function dayOffer(self: Offer, listHeight: number) {
  return [
    <VirtualList ref={self.list} render={self.renderDay} item={day} size={[WIDTH, listHeight]} />,
    <node name="foot" size={[WIDTH, 112]}>
      <Text name="note" ref={self.note} size={[WIDTH, 34]} />
      <Btn name="buy" node={self.buyBtn} form="l" label={{ ref: self.price }} y={-16} onTap={self.buy} />
      <Btn name="get" node={self.getBtn} form="l" text="领取" y={-16} onTap={self.claim}>
        <Badge x={104} y={26} />
      </Btn>
    </node>,
  ];
}
