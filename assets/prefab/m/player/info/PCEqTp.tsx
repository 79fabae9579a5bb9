import type { NodeProps } from '#engine/markup';
import { ArrowBtn, place, Rich, Row, Scroll, Text, view } from '#kit';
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
} from '#prefab/com/bag/popupParts';
import { PCEqTp } from '#s/m/player/info/v/zorvan/PCEqTp';
import { Tag } from '../com/pageParts';

const Block = ({ title, ...props }: NodeProps & { title: string }) => (
  <Section {...props}>
    <Text {...TITLE} text={title} />
    <Rich name="words" role="light" fontSize={22} align="left" width={TEXT_WIDTH - 24} x={LEFT + 12} />
  </Section>
);

export default view(PCEqTp, (self) =>
  place(
    <Popup self={self}>
      <Head self={self} band={self.iBg} cell={self.nItm}>
        <Text name="itmNam" ref={self.itmNam} {...NAME} />
        <Row gap={24} anchor={[0, 0.5]} x={HEAD_LEFT} y={0}>
          <Text name="tPart" ref={self.tPart} {...FACT} />
          <Text name="tLv" ref={self.tLv} {...FACT} />
        </Row>
        <FightValue label={{ ref: self.tFV }} />
        <Tag name="iEqpd" node={self.iEqpd} text="已装备" x={-222} y={50} />
      </Head>
      <Scroll name="SVCent" ref={self.SVCent} content={self.nLayout} size={[TEXT_WIDTH, 30]} gap={14}>
        <Block name="nAttr" node={self.nAttr} title="【基础属性】" />
        <Block name="nAdd" node={self.nAdd} title="【附加属性】" />
        <Block name="nSuit" node={self.nSuit} title="【套装属性】" />
        <Sources node={self.nSrc} links={self.srcList} />
      </Scroll>
      <ArrowBtn to="down" name="bMore" node={self.nMore} onTap={self.toEnd} />
    </Popup>,
    { name: 'PCEqTp' },
  ),
);
