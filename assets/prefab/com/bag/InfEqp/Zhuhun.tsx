import { Rich, Text, view } from '#kit';
import { Zhunhun } from '#s/com/item/v/Zhunhun';
import { INDENTED, Section, TITLE } from '../popupParts';

export default view(Zhunhun, (self) => (
  <Section>
    <Text {...TITLE} text="【铸魂属性】" />
    <Text {...INDENTED} name="txtAtt" ref={self.txtAtt} color="#46FF69" />
    <Section name="suits" node={self.suits}>
      <Section name="suit" gap={2}>
        <Text {...INDENTED} name="fanname" />
        <Text {...INDENTED} name="fanatt" color="#46FF69" />
        <Rich {...INDENTED} name="fandec" />
      </Section>
    </Section>
  </Section>
));
