import { art, BIG, BigPage, Card, Grid, Plate, place, Row, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { FloorCard } from '#s/m/newAct/gftAct/v/floors/FloorCard';
import { FlopFloor } from '#s/m/newAct/gftAct/v/floors/FlopFloor';

const SIZE = [140, 172] as const;

const card = view(FloorCard, (self) => (
  <node name="FloorCard" size={SIZE}>
    {tappable(
      <sprite name="back" node={self.back} src="i/m/newAct/gftAct/card-back" size={SIZE}>
        <Plate size={[92, 32]} y={-60}>
          <Row gap={2} height={28}>
            <sprite ref={self.costIcon} size={[26, 26]} />
            <Text ref={self.costNum} role="count" />
          </Row>
        </Plate>
      </sprite>,
      { onTap: self.flip },
    )}
    <Card name="front" node={self.front} size={SIZE}>
      <ItemRow node={self.prize} side={96} y={18} />
      <Text name="mark" ref={self.mark} role="number" y={-56} />
    </Card>
  </node>
));

export default view(FlopFloor, (self) => (
  <BigPage
    name="FlopFloor"
    grows="table"
    gap={8}
    over={[
      place(card, { node: self.cardNd, active: false }),
      <node name="rwdNd" node={self.rwdNd} size={[80, 80]} active={false}>
        <ItemRow name="Item" />
        <sprite name="HadGot" src={art('check-mark')} scale={1.4} />
      </node>,
    ]}
  >
    <OfferHead rules ref={self.head} vista="ember" title="翻牌探宝" line="层层有宝，步步登高" icon={504} />
    <Card name="floor" size={[BIG.width, 108]}>
      <Row height={44} gap={2} x={-236} y={14}>
        <Text role="heading" text="第" />
        <Text name="LabLay" ref={self.LabLay} role="number" fontSize={36} />
        <Text role="heading" text="层" />
      </Row>
      <Text role="caption" text="本层奖励" x={-236} y={-26} />
      <sprite name="maxLayNd" node={self.maxLayNd} src={art('tag')} size={[66, 30]} x={-150} y={24} active={false}>
        <Text role="count" text="顶层" fontSize={18} />
      </sprite>
      <Row name="rwdBox" node={self.rwdBox} height={80} gap={18} x={100} />
    </Card>
    <Card name="table" deep size={[BIG.width, 560]}>
      <Grid name="cardBox" node={self.cardBox} width={604} gap={10} justify="center" />
    </Card>
    <node size={[BIG.width, 66]}>
      <Text name="labDesc" role="caption" fontSize={20} text="集齐3张相同的牌即得奖励，集齐首位大奖进入下一层" y={18} />
      <Row height={32} gap={6} y={-18}>
        <sprite ref={self.spCost} size={[30, 30]} />
        <Text ref={self.labCostNum} role="number" />
        <node size={[40, 1]} />
        <Text ref={self.labLeftTmsDesc} text="今日剩余探宝次数" />
        <Text name="labLeftTms" ref={self.labLeftTms} role="number" />
      </Row>
    </node>
  </BigPage>
));
