import { art, Badge, BIG, BigPage, Btn, Card, Column, Rich, Strip, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { QDSC } from '#s/m/newAct/gftAct/v/packs/QDSC';
import { QDSCIt } from '#s/m/newAct/gftAct/v/packs/QDSCIt';

const SIDE = { x: 230, y: -22 };

const row = view(QDSCIt, (self) => (
  <Card name="QDSCIt" size={[BIG.width, 172]}>
    <Strip size={[BIG.width - 24, 38]} y={58} />
    <Rich ref={self.richTitle} fontSize={23} align="left" x={-298} y={58} />
    <Rich ref={self.RichDesTxt} role="caption" align="right" x={298} y={58} />
    <sprite ref={self.SpriteProp} size={[100, 100]} x={-254} y={-22} />
    <ItemRow node={self.Layout} fits={3} anchor={[0, 0.5]} x={-180} y={-22} />
    <Column size={[160, 110]} gap={8} justify="center" {...SIDE}>
      <Btn name="Btn1" node={self.Btn1} form="s" width={150} label={{ ref: self.LabelBtn1 }} onTap={self.pay} />
      <Btn
        name="Btn2"
        node={self.Btn2}
        form="s"
        width={150}
        tone="jade"
        label={{ ref: self.LabelBtn2 }}
        onTap={self.exchange}
      />
    </Column>
    <Badge node={self.nRed} x={302} y={26} />
    <Btn name="get" node={self.btnGain} text="领取" width={150} {...SIDE} onTap={self.claim}>
      <Badge node={self.nRedGet} x={66} y={22} />
    </Btn>
    <sprite name="got" node={self.nGetted} src={art('seal-claimed')} scale={0.8} {...SIDE} />
  </Card>
));

export default view(QDSC, (self) => (
  <BigPage name="QDSC" grows="list">
    <OfferHead ref={self.head} vista="frost" title="珍宝礼盒" line="仙玉亦可购得" icon={505} />
    <VirtualList ref={self.list} render={self.renderRow} item={row} stretch={0.35} size={[BIG.width, 748]} />
  </BigPage>
));
