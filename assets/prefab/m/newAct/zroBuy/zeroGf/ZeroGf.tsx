import {
  ArrowBtn,
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Heading,
  Picture,
  Plate,
  Row,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { TimeDw } from '#s/com/TimeDw';
import { ZeroGf } from '#s/m/newAct/zroBuy/v/ZeroGf';
import { ZroGIt } from '#s/m/newAct/zroBuy/v/ZroGIt';

const FOLDER = 'i/m/newAct/zroBuy/';

const gift = view(ZroGIt, (self) =>
  tappable(
    <sprite name="ZroGIt" ref={self.ground} src={`${FOLDER}img_0yuanweixuanzhong`} size={[132, 150]}>
      <sprite name="frame" node={self.frame} src="i/com/kit/cell-chosen" size={[132, 150]} active={false} />
      <sprite name="icon" ref={self.icon} size={[80, 80]} y={18} />
      <sprite name="caption" ref={self.caption} y={-48} />
      <Badge node={self.dot} x={52} y={62} active={false} />
    </sprite>,
    { onTap: self.choose },
  ),
);

export default view(ZeroGf, (self) => (
  <BigPage name="ZeroGf" grows="action" most={40}>
    <Picture name="advert" ref={self.advert} src="i/m/newAct/zroBuy/advert1" size={[BIG.width, 330]}>
      <Plate name="promise" size={[340, 44]} pin={{ left: 16, bottom: 16 }}>
        <Row height={40} gap={6}>
          <Text role="light" text="购买后" />
          <Text ref={self.day} role="count" fontSize={26} color={COLOR.gold} />
          <Text role="light" text="天，花费全额返还" />
        </Row>
      </Plate>
    </Picture>
    <Row gap={4} height={160}>
      <ArrowBtn to="left" onTap={self.scrollLeft} />
      <VirtualList
        horizontal
        ref={self.list}
        render={self.renderGoods}
        item={gift}
        size={[530, 158]}
        gap={0}
        padding={0}
      />
      <ArrowBtn to="right" onTap={self.scrollRight} />
    </Row>
    <Heading text="立即获得" />
    <Card deep size={[BIG.width, 116]}>
      <ItemRow node={self.rewards} side={88} gap={18} />
    </Card>
    <Heading text="日后返还" />
    <Row gap={24} height={100}>
      <ItemCell ref={self.refund} side={88} />
      <Plate name="tip" node={self.tipBox} size={[330, 46]}>
        <Text
          ref={self.tip}
          role="light"
          size={[310, 34]}
          with={[use(TimeDw, { ref: self.countdown, timeFm: 'd天H时i分s秒' })]}
        />
      </Plate>
    </Row>
    <node name="action" size={[BIG.width, 130]}>
      <Row height={36} gap={6} y={48}>
        <Text text="价格" />
        <sprite ref={self.priceIcon} size={[34, 34]} />
        <Text ref={self.price} role="number" fontSize={26} />
      </Row>
      <Btn name="buy" node={self.buyBtn} form="l" label={{ ref: self.buyText }} y={-14} onTap={self.press}>
        <Badge node={self.dot} x={108} y={30} active={false} />
      </Btn>
      <Text name="condition" ref={self.condition} color={COLOR.red} y={-66} />
      <sprite name="claimed" node={self.claimed} src="i/com/kit/seal-claimed" y={-14} active={false} />
    </node>
  </BigPage>
));
