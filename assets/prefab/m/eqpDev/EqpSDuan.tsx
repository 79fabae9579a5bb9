import { BIG, BigPage, Btn, Card, Column, Rich, Row, Tabs, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { EqpSDuan } from '#s/m/eqpDev/v/divine/EqpSDuan';
import { Anvil, Arrow, FullMark, Rank } from './parts';

const WORDS = { align: 'left', fontSize: 20, width: 490, x: -184 } as const;

export default view(EqpSDuan, (self) => (
  <BigPage grows="picture" gap={10}>
    <Anvil self={self} top="divine" light="#ffd0f0" rules={20316}>
      <node name="before" node={self.before}>
        <ItemCell ref={self.leftItem} side={84} x={-146} />
        <Arrow scale={0.5} x={-82} />
      </node>
      <Rank ref={self.rank} />
    </Anvil>
    <Attrs ref={self.attrs} />
    <Card name="godSkill" node={self.godSkill} size={[BIG.width, 164]}>
      <SkillCell ref={self.skill} x={-256} />
      <Text ref={self.skillName} role="name" align="left" x={WORDS.x} y={56} />
      <Rich {...WORDS} ref={self.skillNow} y={12} />
      <Arrow node={self.skillJT} scale={0.45} x={WORDS.x - 14} y={-46} />
      <Rich {...WORDS} ref={self.skillNext} y={-46} />
    </Card>
    <Tabs
      name="steps"
      node={self.subTabRow}
      texts={['升级', '升阶']}
      refs={[self.subTabs[0], self.subTabs[1]]}
      onChange={self.onSubTab}
    />
    <node name="foot" size={[BIG.width, 150]}>
      <Column node={self.SpriteNo} gap={16}>
        <Rich ref={self.sprNo_lab} fontSize={25} />
        <Btn name="btnGoToDj" form="l" text="前往镀金" onTap={self.toGilding} />
      </Column>
      <Row node={self.btnAllNode} height={130} gap={50}>
        <Row node={self.rwdNode} height={122} />
        <Btn name="btn_uplv" node={self.btn_uplv} form="l" label={{ ref: self.lab_uplv }} onTap={self.raise} />
      </Row>
      <Rich ref={self.labtishi} fontSize={25} />
      <FullMark node={self.sprFull} />
    </node>
  </BigPage>
));
