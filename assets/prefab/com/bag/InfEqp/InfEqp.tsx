import { ArrowBtn, art, Btn, RoundBtn, Row, Scroll, Text, view } from '#kit';
import { InfEqp } from '#s/com/item/v/InfEqp';
import {
  FACT,
  FightValue,
  HEAD_LEFT,
  Head,
  LEFT,
  NAME,
  Popup,
  Section,
  Sources,
  TEXT_WIDTH,
  TITLE,
} from '../popupParts';

export default view(InfEqp, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <node name="nTitle" node={self.nTitle}>
        <Text {...NAME} name="name" ref={self.itmNam} />
      </node>
      <Text {...FACT} name="part" ref={self.tPart} x={HEAD_LEFT} y={0} />
      <Text {...FACT} name="level" ref={self.tLv} x={24} y={0} />
      <FightValue label={{ ref: self.tFV }}>
        <RoundBtn kind="help" name="bHelp" node={self.bHelp} onTap={self.explainFightValue} />
      </FightValue>
      <sprite name="worn" node={self.iEqpd} src={art('tag')} size={[92, 32]} x={212} y={-44}>
        <Text role="count" fontSize={19} text="已穿戴" />
      </sprite>
    </Head>
    <Scroll name="SVCent" ref={self.SVCent} content={self.nLayout} size={[TEXT_WIDTH, 200]} gap={16} padding={0}>
      <Section name="base">
        <Text {...TITLE} text="【基础属性】" />
        <Section name="nAttr" node={self.nAttr} gap={2}>
          <node name="attribute" size={[TEXT_WIDTH, 32]}>
            <Text {...FACT} name="tName" fontSize={23} x={LEFT + 12} />
            <Text role="count" name="tAttr" fontSize={23} color="#46FF69" align="left" x={LEFT + 130} />
          </node>
        </Section>
      </Section>
    </Scroll>
    <node name="nMore" node={self.nMore} size={[TEXT_WIDTH, 16]}>
      <ArrowBtn to="down" name="bMore" onTap={self.showMore} />
    </node>
    <Sources node={self.nSrc} links={self.srcList} />
    <Row name="buttons" node={self.buttons} gap={14}>
      <Btn name="bSell" node={self.bSell} width={160} tone="paper" text="出售" onTap={self.sell} />
      <Btn name="bShow" node={self.bShow} width={160} tone="jade" text="展示" onTap={self.show} />
      <Btn name="bEquip" node={self.bEquip} text="穿戴" onTap={self.wear} />
    </Row>
  </Popup>
));
