import { art, Btn, Row, Text, view } from '#kit';
import { InfEqpB } from '#s/m/role/beast/v/InfEqpB';
import { FACT, FightValue, HEAD_LEFT, Head, INDENTED, NAME, Popup, Section, Sources, TITLE } from '../popupParts';

export default view(InfEqpB, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <Text {...NAME} name="name" ref={self.itmNam} />
      <Text {...FACT} name="part" ref={self.tPart} x={HEAD_LEFT} />
      <FightValue label={{ ref: self.tFV }} />
      <sprite name="worn" node={self.iEqpd} src={art('tag')} size={[92, 32]} x={212} y={-44}>
        <Text role="count" fontSize={19} text="已穿戴" />
      </sprite>
    </Head>
    {['【基础属性】', '【强化属性】', '【技能属性】'].map((title, at) => (
      <Section name={`block${at}`}>
        <Text {...TITLE} text={title} />
        <Text {...INDENTED} name="lines" ref={self.blocks[at]} color="#46FF69" />
      </Section>
    ))}
    <Sources node={self.nSrc} links={self.srcList} />
    <Row name="buttons" gap={30}>
      <Btn name="sellBtn" node={self.sellBtn} tone="paper" text="出售" onTap={self.sell} />
      <Btn name="bEquip" node={self.bEquip} text="穿戴最佳" onTap={self.wear} />
    </Row>
  </Popup>
));
