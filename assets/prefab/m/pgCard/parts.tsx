import type { Bindings, NodeProps } from '#engine/markup';
import {
  art,
  Badge,
  BIG,
  Btn,
  Card,
  Column,
  Heading,
  Picture,
  Plate,
  place,
  Rich,
  Strip,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { CardPage } from '#s/m/pgCard/v/CardPage';
import type { DayCardPage } from '#s/m/pgCard/v/DayCardPage';
import { PgTpIt } from '#s/m/pgCard/v/PgTpIt';
import { PrfCIt } from '#s/m/pgCard/v/PrfCIt';

type Page = Pick<Bindings<CardPage>, 'aniNode' | 'items' | 'buyBtn' | 'price' | 'timeLeft' | 'buy'>;

const privilege = view(PgTpIt, (self) => (
  <node name="PgTpIt" size={[370, 32]}>
    <sprite src={art('star-on')} size={[22, 22]} x={-170} />
    <Rich ref={self.text} role="light" fontSize={21} align="left" x={-152} />
  </node>
));

type TopProps = Pick<NodeProps, 'children'> & { self: Page; face: string; vista: string; title: string };

/** The card's face beside what is said of it. */
export function CardTop({ self, face, vista, title, children }: TopProps) {
  return (
    <Picture src={`i/com/top/${vista}`} size={[BIG.width, 330]}>
      <node name="playerEffect" node={self.aniNode} x={-205} scale={2} />
      <sprite src={`i/m/pgCard/${face}`} x={-205} angle={5} />
      <Text role="title" text={title} fontSize={50} x={110} y={118} />
      {children}
    </Picture>
  );
}

export function Privileges({ lines }: Pick<Bindings<CardPage>, 'lines'>) {
  return (
    <Plate size={[400, 164]} x={110} y={-2}>
      <Column name="lines" node={lines} gap={4} size={[380, 148]} justify="center">
        {privilege}
      </Column>
    </Plate>
  );
}

export function Offer({
  self,
  width = BIG.width,
  height = 140,
  note,
  unit,
}: {
  self: Page;
  width?: number;
  height?: number;
  note?: string;
  /** Stands below a price that is the number alone. */
  unit?: string;
}) {
  const y = note ? 4 : -20;
  const form = unit ? 'l' : 'm';
  const side = { x: width / 2 - (unit ? 134 : 116), y };
  return (
    <Card name="offer" size={[width, height]}>
      <Strip size={[width - 24, 36]} y={height / 2 - 26} />
      <Text role="name" text="购买即得" align="left" x={28 - width / 2} y={height / 2 - 26} />
      {note !== undefined && <Text text={note} align="left" x={24 - width / 2} y={32 - height / 2} />}
      <ItemRow node={self.items} anchor={[0, 0.5]} x={20 - width / 2} y={y} />
      <Btn
        name="buy"
        node={self.buyBtn}
        form={form}
        sub={unit}
        label={{ ref: self.price }}
        onTap={self.buy}
        {...side}
      />
      <Text name="timeLeft" ref={self.timeLeft} role="number" fontSize={26} text="已永久激活" {...side} />
    </Card>
  );
}

/** A `tall` one has two lines for its day. */
export function DayCell({ tall, ...props }: NodeProps & { tall?: boolean }) {
  const more = tall ? 14 : 0;
  const cell = view(PrfCIt, (self) => (
    <Card name="PrfCIt" size={[154, 204 + 2 * more]}>
      <Strip size={[136, 34 + 2 * more]} y={74} />
      <Text name="day" ref={self.dayLabel} role="name" lineHeight={27} y={74} />
      <ItemRow node={self.items} y={8 - more} />
      <Btn name="get" node={self.getBtn} form="s" text="领取" y={-66 - more} onTap={self.claim}>
        <Badge x={52} y={16} />
      </Btn>
      <sprite name="got" node={self.got} src={art('seal-claimed')} scale={0.6} y={-60 - more} />
      <sprite name="lock" node={self.lock} src={art('lock')} y={-66 - more} />
      <Text name="due" ref={self.due} role="caption" fontSize={20} y={-66 - more} />
    </Card>
  ));
  return place(cell, props);
}

export function days(self: Pick<Bindings<DayCardPage>, 'list' | 'renderDay'>) {
  return [
    <Heading text="每日仙玉" />,
    <VirtualList ref={self.list} render={self.renderDay} item={<DayCell />} lanes={4} size={[BIG.width, 458]} />,
  ];
}
