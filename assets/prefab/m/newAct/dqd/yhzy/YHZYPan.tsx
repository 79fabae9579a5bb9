import { ArrowBtn, art, Badge, BIG, BigPage, Btn, Card, Column, Heading, Plate, place, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { YHZYCost } from '#s/m/newAct/dqd/v/night/YHZYCost';
import { YHZYPan } from '#s/m/newAct/dqd/v/night/YHZYPan';

const material = view(YHZYCost, (self) => (
  <node name="YHZYCost" size={[96, 112]} active={false}>
    <sprite src={art('cell-3')} size={[84, 84]} y={12} />
    <sprite name="icon" ref={self.iconSp} size={[70, 70]} y={12} />
    <Text name="held" ref={self.numLab} role="number" fontSize={20} y={-44} />
  </node>
));

export default view(YHZYPan, (self) => (
  <BigPage name="YHZYPan" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/com/vista/moon" size={[BIG.width, 500]}>
      <node name="flowerBox" node={self.flowerBox} size={[BIG.width, 340]} y={-10} />
      <node name="flowerPfb" node={self.flowerPfb} size={[220, 300]} active={false}>
        <sprite src={art('glow')} color="#ffcf6a" size={[300, 300]} opacity={130} />
        <sprite name="Sprite" size={[230, 230]} />
      </node>
      <node name="effBox" node={self.effBox} size={[480, 160]} y={90} />
      <ArrowBtn name="btnL" to="left" x={-284} onTap={self.toRight}>
        <Badge name="RedDotL" node={self.RedDotL} x={22} y={28} active={false} />
      </ArrowBtn>
      <ArrowBtn name="btnR" to="right" x={284} onTap={self.toLeft}>
        <Badge name="RedDotR" node={self.RedDotR} x={22} y={28} active={false} />
      </ArrowBtn>
      <Plate solid size={[250, 50]} y={-180}>
        <Text name="flowerName" ref={self.flowerNameLab} role="title" fontSize={32} />
      </Plate>
      <Text name="made" ref={self.madeLab} role="light" fontSize={19} y={-224} />
      <Btn
        name="rwdLog"
        form="s"
        tone="paper"
        text="获奖记录"
        width={124}
        pin={{ left: 12, bottom: 14 }}
        onTap={self.showLog}
      />
      <Btn
        name="glRule"
        form="s"
        tone="jade"
        text="概率"
        width={104}
        pin={{ right: 12, bottom: 14 }}
        onTap={self.showOdds}
      />
    </ActivityHead>
    <Card size={[BIG.width, 286]}>
      <Column gap={6} size={[620, 270]} justify="center">
        <Heading text="燃放必得" />
        <ItemRow name="fixed" node={self.fixedRwdBox} side={80} />
        <Heading text="随机获得一份" />
        <ItemRow name="possible" node={self.glRwdBox} side={80} />
      </Column>
    </Card>
    <Card size={[BIG.width, 168]}>
      {place(material, { node: self.costPfb })}
      <Row name="materials" node={self.materials} gap={12} height={120} x={-110} />
      <Btn name="makeBtn" form="l" text="制作燃放" x={196} onTap={self.make}>
        <Badge name="makeRed" node={self.makeRed} x={104} y={30} active={false} />
      </Btn>
    </Card>
  </BigPage>
));
