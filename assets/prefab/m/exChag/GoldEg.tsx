import { BIG, BigPage, Card, Picture, Row, Text, tappable, VirtualList, view } from '#kit';
import { Purse } from '#prefab/m/shopM/parts';
import { GdEgIt } from '#s/m/exChag/v/GdEgIt';
import { GoldEg } from '#s/m/exChag/v/GoldEg';
import { PRICE, PriceButton } from './parts';

const JADE = 'i/m/bag/itIcon/1_h';

const exchange = view(GdEgIt, (self) =>
  tappable(
    <Card name="GdEgIt" size={[210, 260]}>
      <sprite name="pile" ref={self.GodSp} y={10} />
      <Text ref={self.GodNm} role="heading" fontFamily="serif" fontSize={24} y={102} />
      <PriceButton>
        <Row height={34} gap={2}>
          <sprite src={JADE} />
          <Text {...PRICE} ref={self.XYLab} />
        </Row>
      </PriceButton>
    </Card>,
    { onTap: self.exchange },
  ),
);

export default view(
  GoldEg,
  (self) => (
    <node name="GoldEg">
      <BigPage gap={12} grows="list">
        <Picture src="i/m/exChag/top" height={240} />
        <node name="offer" node={self.bt_JH} size={[BIG.width, 120]} />
        <VirtualList ref={self.cnt} render={self.renderItem} item={exchange} lanes={3} stretch={0.5} height={550} />
        <Row gap={40}>
          <Purse icon={{ src: JADE }} amount={self.jade} />
          <Purse icon={{ src: 'i/m/bag/itIcon/2_h' }} amount={self.ingots} />
        </Row>
      </BigPage>
    </node>
  ),
  { BtnStrs: '元宝兑换' },
);
