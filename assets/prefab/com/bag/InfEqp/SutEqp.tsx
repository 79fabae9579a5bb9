import { Rich, Text, view } from '#kit';
import { SutEqp } from '#s/com/item/v/SutEqp';
import { FACT, LEFT, LINES, Section, TEXT_WIDTH, TITLE } from '../popupParts';

export default view(SutEqp, (self) => (
  <Section>
    <Text {...TITLE} text="【极品属性】" />
    <Section name="affixP" gap={2}>
      <node name="affix" node={self.affixC} size={[TEXT_WIDTH, 32]}>
        <Text {...FACT} name="lab" fontSize={22} color="#46FF69" x={LEFT + 12} />
        <Text {...FACT} name="wen" fontSize={22} color="#b9d6d0" x={LEFT + 12} />
      </node>
    </Section>
    <Section name="SuitP" gap={4}>
      <node name="suit" node={self.SuitC} size={[TEXT_WIDTH, 30]} active={false}>
        <Rich {...LINES} name="ltxt1" width={140} x={LEFT + 12} />
        <Rich {...LINES} name="ltxt2" width={350} lineHeight={30} x={LEFT + 150} />
      </node>
    </Section>
  </Section>
));
