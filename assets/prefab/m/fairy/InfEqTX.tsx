import type { Bindings, Element } from '#engine/markup';
import { art, place, Text, use, view } from '#kit';
import Sockets from '#prefab/com/bag/InfEqp/Stone1';
import * as parts from '#prefab/com/bag/popupParts';
import { Stone1 } from '#s/com/item/v/Stone1';
import { InfEqTX } from '#s/m/fairy/v/tips/InfEqTX';

const { Popup, Head, FightValue, Section, Sources, TITLE } = parts;
const VALUES = { ...parts.INDENTED, color: '#46ff69' };

export const pieceTip = (self: Bindings<InfEqTX>, name: string, sockets: Element) =>
  place(
    <Popup self={self}>
      <Head self={self} band={self.band} cell={self.cell}>
        <Text {...parts.NAME} name="name" ref={self.pieceName} />
        <Text {...parts.FACT} name="part" ref={self.part} x={parts.HEAD_LEFT} />
        <FightValue label={{ ref: self.worth }} />
        <sprite name="worn" node={self.wornMark} src={art('tag')} size={[92, 32]} x={212} y={-44}>
          <Text role="count" fontSize={19} text="已穿戴" />
        </sprite>
      </Head>
      <Section name="base">
        <Text {...TITLE} text="【基础属性】" />
        <Text {...VALUES} ref={self.base} />
      </Section>
      <Section name="strength" node={self.strengthBlock}>
        <Text {...TITLE} text="【强化属性】" />
        <Text {...VALUES} ref={self.strength} />
      </Section>
      {sockets}
      <Sources node={self.sources} links={self.links} />
    </Popup>,
    { name },
  );

export default view(InfEqTX, (self) =>
  pieceTip(self, 'InfEqTX', place(Sockets, { with: [use(Stone1, { ref: self.stones })] })),
);
