import { Btn, Rich, Text, view } from '#kit';
import { InfFuShi } from '#s/com/item/v/InfFuShi';
import { FACT, HEAD_LEFT, Head, INDENTED, LINES, NAME, Popup, Rule, Section, Sources, TITLE } from './popupParts';

export default view(InfFuShi, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <Text {...NAME} name="name" ref={self.tName} />
      <Text {...FACT} name="kind" ref={self.tType} x={HEAD_LEFT} />
      <Text {...FACT} name="count" ref={self.tNum} x={HEAD_LEFT} y={-40} />
    </Head>
    <Rich {...LINES} name="description" ref={self.richDesc} fontSize={23} />
    <Section name="base">
      <Rule />
      <Text {...TITLE} text="【基础属性】" />
      <Text {...INDENTED} name="tAttr" ref={self.tAttr} color="#46FF69" />
    </Section>
    <Section name="features" node={self.features}>
      <Rule />
      <Text {...TITLE} name="tTitle3" text="【特技】">
        <Text {...FACT} name="tFTips" ref={self.tFTips} color="#b9d6d0" x={100} />
      </Text>
      <Rich {...INDENTED} name="tFeature" ref={self.tFeature} color="#8fd8ff" />
    </Section>
    <Sources node={self.sources} links={self.nSource} />
    <Btn name="sellBtn" node={self.sellBtn} tone="paper" text="出售" onTap={self.sell} />
  </Popup>
));
