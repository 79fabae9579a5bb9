import type { Bindings } from '#engine/markup';
import { art, Btn, Row, Text, view } from '#kit';
import { InfEqpG } from '#s/m/grade/v/equip/InfEqpG';
import { FACT, FightValue, HEAD_LEFT, Head, NAME, Popup, Section, Sources, TEXT_WIDTH, TITLE } from '../popupParts';

const GAINS = { role: 'count', fontSize: 23, lineHeight: 34, color: '#46FF69', horizontalAlign: 'left' } as const;

/** `second` is the title of the section under the base attributes. */
export const piecePopup = (self: Bindings<InfEqpG>, second: string) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <Text {...NAME} name="name" ref={self.itmNam} />
      <Text {...FACT} name="part" ref={self.tPart} x={HEAD_LEFT} y={0} />
      <Text {...FACT} name="level" ref={self.tLv} x={84} y={0} />
      <FightValue label={{ ref: self.tFV }} />
      <sprite name="worn" node={self.iEqpd} src={art('tag')} size={[92, 32]} x={212} y={-44}>
        <Text role="count" fontSize={19} text="已穿戴" />
      </sprite>
    </Head>
    <Section name="base">
      <Text {...TITLE} text="【基础属性】" />
      <Text {...GAINS} name="tAttr" ref={self.tAttr} width={TEXT_WIDTH - 24} />
    </Section>
    <Section name="refined" node={self.nRefined}>
      <Text {...TITLE} text={second} />
      <Text {...GAINS} name="tRefined" ref={self.tRefined} width={TEXT_WIDTH - 24} />
    </Section>
    <Sources node={self.nSrc} links={self.srcList} />
    <Row name="buttons" node={self.buttons} gap={14}>
      <Btn name="bSell" node={self.bSell} width={160} tone="paper" text="出售" onTap={self.sell} />
      <Btn name="bEquip" node={self.bEquip} text="穿戴" onTap={self.wear} />
    </Row>
  </Popup>
);

export default view(InfEqpG, (self) => piecePopup(self, '【精炼属性】'));
