import { BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { HALL_RULES } from '#s/m/newAct/honrFm/ids';
import { SYDT } from '#s/m/newAct/honrFm/v/SYDT';

const DETAILS = ['等级', '转生', '神域编号', '战力', '神威', '圣物'];

export default view(SYDT, (self) => (
  <BigPage name="SYDT" grows="picture" gap={12}>
    <Picture src="i/com/top/heaven" height={780}>
      <node name="sky" height={780} pin={{ top: 0 }}>
        <sprite name="SpriteName" ref={self.SpriteName} y={340} active={false} />
        <Plate name="SpriteTitle" node={self.SpriteTitle} solid size={[260, 56]} y={340}>
          <Text name="LabelNum" ref={self.LabelNum} role="title" fontSize={30} />
        </Plate>
        <Help name="BtnHelp" msgId={HALL_RULES} x={290} y={350} />
      </node>
      <node name="NodeAni" node={self.NodeAni} y={-190} scale={1.7} />
      <Text name="SpriteNo" node={self.SpriteNo} role="title" fontSize={48} text="虚位以待" />
      <Plate solid size={[420, 84]} y={-330}>
        <Text name="LabelName" ref={self.LabelName} role="light" fontSize={26} color={COLOR.gold} y={18} />
        <Text name="LabelSect" ref={self.LabelSect} role="light" fontSize={20} y={-18} />
      </Plate>
    </Picture>
    <Row gap={20} height={64}>
      <Btn name="BtnRank" node={self.BtnRank} tone="jade" form="m" text="赛季排行" onTap={self.showRank} />
      <Btn name="Btn1" node={self.Btn1} tone="red" form="m" text="膜拜" onTap={self.pray} />
      <Btn name="SpriteMb" node={self.SpriteMb} tone="off" text="已膜拜" active={false} onTap={self.sayPrayed} />
      <Btn name="BtnGift" node={self.BtnGift} tone="jade" form="m" text="神王祝福" onTap={self.bless} />
    </Row>
    <node name="Node1" node={self.Node1} size={[640, 90]}>
      <Btn name="BtnGo" node={self.BtnGo} form="l" text="前往殿堂" onTap={self.go}>
        <node name="goEffect" node={self.goEffect} />
      </Btn>
    </node>
    <Card name="Node2" node={self.Node2} height={150}>
      {DETAILS.map((name, at) => (
        <node x={at % 2 ? 20 : -290} y={46 - 46 * Math.floor(at / 2)}>
          <Text text={name} align="left" />
          <Text ref={self.details[at]} role="number" align="left" x={110} />
        </node>
      ))}
    </Card>
  </BigPage>
));
