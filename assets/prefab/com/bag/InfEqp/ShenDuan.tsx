import { COLOR, Rich, Text } from '#kit';
import { INDENTED, LINES, Section } from '../popupParts';

export default (
  <Section>
    <Rich {...LINES} name="tTitle" fontSize={23} color={COLOR.gold} />
    <Rich {...INDENTED} name="tAtt" />
    <Section name="layout" gap={0}>
      <Text {...INDENTED} name="tName" color="#ffa63f" />
      <Rich {...INDENTED} name="tDesc" />
    </Section>
  </Section>
);
