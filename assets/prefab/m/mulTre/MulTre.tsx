/*
 * Lays out the pavilion: a banner with power, tally and help, a list of floors and a row of
 * progress prizes. Each floor is a tappable card that shows either its activated count with small
 * treasure icons or a notice that it is still to come. Floors go through renderFloor into a
 * virtual list, whereas prizes are put into a scroll whose content node the class holds. Tapping a
 * floor and claiming a prize are handled by the classes of those items.
 */
import {
  art,
  Badge,
  BigPage,
  Card,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Text,
  TitlePlate,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help, Power } from '#prefab/com/widgets';
import { CARD_RULES } from '#s/m/hdBook/ids';
import { MlTrIt } from '#s/m/mulTre/v/MlTrIt';
import { MlTrRd } from '#s/m/mulTre/v/MlTrRd';
import { MulTre } from '#s/m/mulTre/v/MulTre';
import { treasureIcon } from './com/TreIcn';

/**
 * nodCnt and nodWat use the same part of the card, so they are two states to switch between, while
 * title, effect and badge stay outside both. An icon of 200 by 264 at scale 0.48 comes to 96 by
 * about 127, which fits its box of 98 by 128. Its name plate is built at 1.35 and so ends up at
 * about 0.65 of full size, not 0.48.
 */
const floor = view(MlTrIt, (self) =>
  tappable(
    <Card name="MlTrIt" height={147}>
      <TitlePlate tone="red" size={[164, 52]} x={-206} y={24} label={{ ref: self.titLbl, fontSize: 29 }} />
      <node name="nodAni" node={self.nodAni} x={-206} y={24} />
      <node name="nodCnt" node={self.nodCnt}>
        <Row x={-206} y={-32}>
          <Text text="已激活" />
          <Text name="lblPrg" ref={self.lblPrg} role="number" fontSize={24} />
        </Row>
        <Row name="treLit" node={self.treLit} anchor={[0, 0.5]} x={-90} gap={3}>
          <node size={[98, 128]}>{place(treasureIcon(1.35), { scale: 0.48 })}</node>
        </Row>
      </node>
      <node name="nodWat" node={self.nodWat}>
        <sprite src={art('lock')} x={-206} y={-34} />
        <Text role="heading" fontSize={40} text="敬请期待" x={96} />
      </node>
      <Badge node={self.nodRed} x={-128} y={48} />
    </Card>,
    { onTap: self.onTap },
  ),
);

/**
 * The claim frame has the same size and place as the item cell and lies over it, so while it is
 * active a tap claims the prize instead of reaching the cell. The seal follows it and is drawn
 * above both.
 */
const prize = view(MlTrRd, (self) => (
  <node name="MlTrRd" size={[112, 126]}>
    <ItemCell ref={self.nodPrp} side={88} y={16} />
    {tappable(<sprite name="claim" node={self.claimNd} src={art('cell-chosen')} size={[88, 88]} y={16} />, {
      onTap: self.claim,
    })}
    <sprite name="haveSp" node={self.haveSp} src={art('seal-claimed')} scale={0.8} y={16} />
    <Badge node={self.redDot} x={40} y={56} />
    <Plate solid size={[112, 30]} y={-46}>
      <Text name="labPrg" ref={self.labPrg} role="count" fontSize={19} />
    </Plate>
  </node>
));

/**
 * The floor list is virtual and has a render method; the scroll takes the prize as a child and has
 * none.
 */
export default view(
  MulTre,
  (self) => (
    <BigPage name="MulTre" grows="picture list" gap={8}>
      <Picture src="i/m/mulTre/top" height={210}>
        <Power ref={self.power} x={-140} pin={{ bottom: 12 }} />
        <Plate solid size={[180, 40]} x={216} pin={{ bottom: 16 }}>
          <Text name="tally" ref={self.tally} role="light" />
        </Plate>
        <Help msgId={CARD_RULES.pavilion} x={286} pin={{ top: 6 }} />
      </Picture>
      <VirtualList ref={self.floors} render={self.renderFloor} item={floor} stretch={0.4} size={[652, 622]} />
      <Scroll
        name="prizes"
        horizontal
        centred
        content={self.prizes}
        height={152}
        gap={12}
        inset={8}
        ground={<Card deep />}
      >
        {prize}
      </Scroll>
    </BigPage>
  ),
  { BtnStrs: '多宝阁' },
);
