import type { Settings } from '#engine/markup';
import { art, Badge, BIG, BigPage, Btn, Card, Plate, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MaryGf } from '#s/m/newAct/mayAct/v/MaryGf';
import { RingTab } from '#s/m/newAct/mayAct/v/RingTab';

const RINGS = 'i/m/newAct/mayAct/maryGf/img_hunjiezi_';
const BUTTON = { width: 210, height: 164 };

function Ring({ ref, name, picture }: { ref: Settings<RingTab>['ref']; name: string; picture: string }) {
  return view(
    RingTab,
    (self) =>
      tappable(
        <sprite name={name} src={art('frame-card')} size={[BUTTON.width, BUTTON.height]}>
          <sprite name="picture" src={RINGS + picture} scale={0.86} y={22} />
          <Plate size={[174, 38]} y={-54}>
            <Row gap={4} height={34}>
              <sprite name="SpriteProp" ref={self.costIcon} size={[30, 30]} active={false} />
              <Text name="LabelCost" ref={self.cost} role="light" />
            </Row>
          </Plate>
          <sprite name="chosen" node={self.chosen} src={art('cell-chosen')} size={[214, 168]} active={false} />
          <Badge name="img_hongdian" node={self.badge} x={92} y={68} active={false} />
        </sprite>,
        { onTap: self.pick },
      ),
    { ref },
  );
}

export default view(MaryGf, (self) => (
  <BigPage name="MaryGf" grows="head">
    <ActivityHead counts="minutes" ref={self.head} src="i/m/newAct/mayAct/maryGf/stage" height={440}>
      <node name="ani_1" node={self.ani_1} y={-10} scale={1.8} />
      <node name="ani_2" node={self.ani_2} y={-60} scale={1.3} />
      <sprite name="gone" node={self.No} src="i/m/newAct/com/sold-out" x={200} y={-20} active={false} />
    </ActivityHead>
    <Row name="rings" gap={11} height={BUTTON.height}>
      <Ring ref={self.rings[0]} name="ring0" picture="huangjin" />
      <Ring ref={self.rings[1]} name="ring1" picture="zuanshi" />
      <Ring ref={self.rings[2]} name="ring2" picture="yongheng" />
    </Row>
    <Card name="gift" size={[BIG.width, 330]}>
      <sprite name="picture" ref={self.titleDes} x={-270} y={118} scale={0.62} />
      <Text name="title" ref={self.titleLb} role="heading" fontSize={34} align="left" x={-226} y={120} />
      <ItemRow name="prizes" node={self.PrzCnt} side={98} gap={20} y={16} />
      <Row name="price" node={self.Price} gap={7} height={40} x={-122} y={-106}>
        <Text text="原价" role="caption" fontSize={22} />
        <sprite ref={self.GiftCost} size={[32, 32]} />
        <Text name="usual" ref={self.GiftCount} role="caption" fontSize={22} />
        <Text text="现价" />
        <sprite ref={self.GiftNowCost} size={[32, 32]} />
        <Text name="now" ref={self.GiftNowCostCount} role="number" fontSize={25} />
      </Row>
      <Row name="task" node={self.task} gap={6} height={40} x={-122} y={-106} active={false}>
        <Text text="已充值" />
        <Text name="paid" ref={self.taskC} role="number" fontSize={25} />
        <Text text="/" />
        <Text name="target" ref={self.TCount} role="number" fontSize={25} />
      </Row>
      <Btn name="buy" node={self.BT_GM} form="l" label={{ ref: self.BT_Lb }} x={200} y={-106} onTap={self.act}>
        <Badge node={self.waits} x={92} y={28} active={false} />
      </Btn>
    </Card>
  </BigPage>
));
