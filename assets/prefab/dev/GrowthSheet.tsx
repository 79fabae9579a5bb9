/*
 * Lays out GrowthSheet: attributes over a picture, four skills, attributes again, the needs and
 * cost, and a button that calls `raise`.
 */
import { GrowthSheet } from '#dev/GrowthSheet';
import { BigPage, Btn, Heading, Picture, Row, view } from '#kit';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';

/**
 * `needs` receives the bare row node, empty in the markup, while the other slots receive
 * components.
 */
export default view(GrowthSheet, (self) => (
  <BigPage grows="picture">
    <Picture src="i/com/top/jade">
      <Attrs ref={self.attrs[0]} onDark columns={1} width={300} x={150} />
    </Picture>
    <Row gap={40}>
      {[0, 1, 2, 3].map((index) => (
        <SkillCell ref={self.skills[index]} named />
      ))}
    </Row>
    <Heading text="属性加成" />
    <Attrs ref={self.attrs[1]} />
    <Heading text="升级消耗" />
    <Row node={self.needs} height={122} gap={24} />
    <Cost ref={self.cost} saveFlag="Sample" />
    <Btn name="raise" form="l" text="升级" onTap={self.raise} />
  </BigPage>
));
