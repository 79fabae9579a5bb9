import type { Bindings } from '#engine/markup';
import { Rich, Text, view } from '#kit';
import { Stone1 } from '#s/com/item/v/Stone1';
import { INDENTED, Section, TITLE } from '../popupParts';
import { StoneRows } from './Stone';

export const stoneSection = (self: Bindings<Stone1>) => (
  <Section>
    <Text {...TITLE} text="【符石属性】" />
    <StoneRows node={self.nAttr} />
    <Section name="features" node={self.nFeatures}>
      <Text {...TITLE} text="【符石特技】" />
      <Rich {...INDENTED} name="tFeature" ref={self.tFeature} color="#8fd8ff" />
    </Section>
  </Section>
);

export default view(Stone1, stoneSection);
