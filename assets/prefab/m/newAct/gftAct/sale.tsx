import type { Bindings, NodeProps } from '#engine/markup';
import { art, Badge, BIG, Btn, Card, COLOR, place, Strip, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { SalItm } from '#s/m/newAct/gftAct/v/sale/SalItm';

type CellProps = NodeProps & { of: typeof SalItm };

function states(self: Bindings<SalItm>, x: number, y: number, tone: 'amber' | 'jade') {
  return [
    <Text name="salLb" ref={self.salLb} role="caption" fontSize={20} x={x} y={y + 48}>
      <sprite name="salline" src={art('white')} color={COLOR.red} size={[124, 2]} />
    </Text>,
    <Btn name="buy" node={self.btnGo} tone={tone} label={{ ref: self.price }} x={x} y={y} onTap={self.buy} />,
    <Btn name="get" node={self.btnGet} text="领取" x={x} y={y} onTap={self.claim}>
      <Badge x={78} y={22} />
    </Btn>,
    <sprite name="got" node={self.lingNd} src={art('seal-claimed')} scale={0.8} x={x} y={y + 10} />,
  ];
}

/** A single gift as a row. */
export function SaleRow({ of, ...props }: CellProps) {
  const row = view(of, (self) => (
    <Card size={[BIG.width, 176]}>
      <Strip size={[BIG.width - 24, 38]} pin={{ top: 9 }}>
        <Text ref={self.title} role="name" color={COLOR.text} align="left" x={-298} />
        <Text ref={self.condition} color={COLOR.red} fontSize={20} align="right" x={298} />
      </Strip>
      <sprite name="chest" size={[104, 104]} x={-252} y={-22} />
      <ItemRow node={self.awadNd} fits={3} anchor={[0, 0.5]} x={-180} y={-22} />
      {states(self, 218, -40, 'jade')}
    </Card>
  ));
  return place(row, props);
}

/** A single gift as an upright card. */
export function SaleCard({ of, tier, ...props }: CellProps & { tier: number }) {
  const card = view(of, (self) => (
    <Card size={[212, 544]}>
      <Strip size={[192, 38]} y={242} />
      <Text ref={self.title} role="name" color={COLOR.text} y={242} />
      <sprite src={`i/com/tier/${tier}`} size={[140, 140]} y={146} />
      <ItemRow node={self.awadNd} wrap width={180} anchor={[0.5, 1]} y={62} />
      <Text ref={self.condition} color={COLOR.red} fontSize={20} y={-140} />
      {states(self, 0, -224, 'jade')}
    </Card>
  ));
  return place(card, props);
}

/** All single gifts in one purchase. Its children stand below its name. */
export function WholePack({ of, children, ...props }: CellProps) {
  const pack = view(of, (self) => (
    <Card name="whole" deep size={[BIG.width, 170]}>
      <Text ref={self.title} role="heading" fontSize={34} align="left" x={-296} y={48} />
      <Text ref={self.condition} color={COLOR.red} fontSize={20} align="right" x={298} y={56} />
      {states(self, 218, -34, 'amber')}
    </Card>
  ));
  return (
    <node size={[BIG.width, 170]}>
      {place(pack, props)}
      {children}
    </node>
  );
}
