import { art, BIG, Btn, COLOR, DialogPage, Picture, Plate, Row, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { LNXG } from '#s/m/newAct/gftAct/v/packs/LNXG';
import { LnxgCard } from '#s/m/newAct/gftAct/v/packs/LnxgCard';

const card = view(LnxgCard, (self) => (
  <Picture name="ItemBse" ref={self.background} size={[BIG.width, 224]}>
    <node name="NodeAniBse" x={-206} y={-78} scale={0.62}>
      <node name="NodeAni1" node={self.holders[0]} />
      <node name="NodeAni2" node={self.holders[1]} />
    </node>
    <Plate solid size={[404, 200]} x={112} />
    <sprite name="SpriteImg" ref={self.SpriteImg} x={-206} y={84} />
    <Text ref={self.des} role="light" size={[380, 28]} x={112} y={78} />
    <Text role="light" text="立得" fontSize={19} x={-56} y={22} />
    <ItemRow node={self.Layout1} side={66} fits={3} gap={6} anchor={[0, 0.5]} x={-28} y={22} />
    <Text role="light" text="加赠" fontSize={19} x={-56} y={-54} />
    <ItemRow node={self.Layout2} side={66} fits={3} gap={6} anchor={[0, 0.5]} x={-28} y={-54} />
    <Text ref={self.price} role="count" fontSize={28} color={COLOR.gold} x={246} y={8} />
    <Btn name="Btn" node={self.Btn} form="s" label={{ ref: self.btnText }} x={246} y={-48} onTap={self.press} />
    <sprite name="SpriteGet" node={self.SpriteGet} src={art('seal-claimed')} scale={0.8} x={246} y={-24} />
  </Picture>
));

export default view(LNXG, (self) => (
  <DialogPage
    name="LNXG"
    size={[696, 1080]}
    gap={8}
    over={<Text name="Node2" node={self.Node2} role="heading" text="暂无礼包" />}
  >
    <OfferHead rules ref={self.head} vista="moon" title="灵宠献礼" line="厚礼任选，灵宠相伴" icon={208} />
    <VirtualList ref={self.list} render={self.renderCard} item={card} size={[BIG.width, 700]} />
    <Row height={36}>
      <Text text="还可购买：" fontSize={24} />
      <Text name="LabelNum" ref={self.LabelNum} role="number" fontSize={28} />
    </Row>
  </DialogPage>
));
