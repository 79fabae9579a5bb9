import type { Label } from '#engine';
import type { Slot } from '#engine/markup';
import { art, Btn, Text, view } from '#kit';
import { InfEqHero } from '#s/com/item/v/InfEqHero';
import { FACT, FightValue, HEAD_LEFT, Head, INDENTED, NAME, Popup, Section, Sources, TITLE } from '../popupParts';

const block = (name: string, title: string, lines: Slot<Label>) => (
  <Section name={name}>
    <Text {...TITLE} text={title} />
    <Text {...INDENTED} name="lines" ref={lines} color="#46FF69" />
  </Section>
);

export default view(InfEqHero, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <Text {...NAME} name="name" ref={self.itmNam} />
      <Text {...FACT} name="part" ref={self.tPart} x={HEAD_LEFT} />
      <FightValue label={{ ref: self.tFV }} />
      <sprite name="worn" node={self.iEqpd} src={art('tag')} size={[92, 32]} x={212} y={-44}>
        <Text role="count" fontSize={19} text="已穿戴" />
      </sprite>
    </Head>
    {block('nAttr', '【基础属性】', self.tAttr)}
    {block('nSth', '【强化属性】', self.tSthAttr)}
    {block('nJL', '【精炼属性】', self.tJLAttr)}
    <Sources node={self.nSrc} links={self.srcList} />
    <Btn name="sellBtn" node={self.sellBtn} tone="paper" text="出售" onTap={self.sell} />
  </Popup>
));
