import { art, Badge, Bar, BigPage, Btn, Card, Picture, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { DanItm } from '#s/m/xiaDan/v/DanItm';
import { XiaDan } from '#s/m/xiaDan/v/XiaDan';
import { Furnace } from './parts';

const SIZE = [212, 132] as const;

const pillCard = view(DanItm, (self) =>
  tappable(
    <Card name="DanItm" size={SIZE}>
      <ItemCell ref={self.cell} side={74} x={-60} y={17} />
      <Text ref={self.pillName} role="name" fontSize={21} align="left" x={-16} y={34} />
      <Text ref={self.held} fontSize={19} align="left" x={-16} />
      <Bar ref={self.bar} size={[188, 22]} y={-42} label={{ ref: self.eaten }} />
      <sprite name="chosen" node={self.frame} src={art('cell-chosen')} size={SIZE} />
      <Badge node={self.dot} x={-26} y={52} />
    </Card>,
    { onTap: self.pick },
  ),
);

export default view(XiaDan, (self) => (
  <BigPage name="XiaDan" gap={10} grows="picture">
    <Picture src="i/m/xiaDan/top" height={430}>
      <node name="ground" height={430} pin={{ bottom: 0 }}>
        <Furnace pill={self.pill} side={84} effect={self.effect} y={-60} scale={0.95} />
      </node>
      <Power ref={self.power} pin={{ top: 14 }} />
    </Picture>
    <node name="totals" size={[652, 40]}>
      <Attrs ref={self.attrs} columns={3} width={795} scale={0.82} />
    </node>
    <VirtualList ref={self.list} render={self.renderPill} item={pillCard} lanes={3} size={[652, 420]} />
    <Row gap={48}>
      <Btn name="btnOne" form="l" tone="jade" text="服用" onTap={self.eatOne} />
      <Btn name="btnAll" form="l" text="一键服用" onTap={self.eatAll}>
        <Badge node={self.allDot} x={104} y={28} />
      </Btn>
    </Row>
  </BigPage>
));
