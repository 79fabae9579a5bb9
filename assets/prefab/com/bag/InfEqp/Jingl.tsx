import { Rich, Text } from '#kit';
import { INDENTED, Section, TITLE } from '../popupParts';

export default (
  <Section>
    <Text {...TITLE} />
    <Text {...INDENTED} name="tAtt" color="#46FF69" />
    <Rich {...INDENTED} name="richtAtt" color="#46FF69" />
  </Section>
);
