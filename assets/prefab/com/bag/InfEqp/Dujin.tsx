import { Rich, Text } from '#kit';
import { INDENTED, Section, TITLE } from '../popupParts';

export default (
  <Section>
    <Text {...TITLE} />
    <Rich {...INDENTED} name="tAtt" />
  </Section>
);
