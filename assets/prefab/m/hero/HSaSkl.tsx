import { ArrowBtn, Btn, Card, DialogPage, Heading, Picture, Plate, place, Rich, Row, Scroll, Text, view } from '#kit';
import ActiveSkill from '#prefab/m/fairy/com/FSkItm';
import { HSaSkl } from '#s/m/hero/v/saint/HSaSkl';

export default view(HSaSkl, (self) => (
  <DialogPage name="HSaSkl" size={[660, 960]} gap={8}>
    <Picture src="i/com/top/moon" size={[600, 280]}>
      <sprite name="figure" ref={self.figure} y={22} />
      <sprite name="iName" ref={self.iName} y={-106} />
      <ArrowBtn to="left" x={-256} onTap={self.onArrow} />
      <ArrowBtn to="right" x={256} onTap={self.onArrow} />
    </Picture>
    <Plate solid size={[600, 88]}>
      <Rich name="tDesc" ref={self.tDesc} role="light" width={560} lineHeight={30} />
    </Plate>
    <Row name="saintList" node={self.saintList} gap={6}>
      <Card size={[196, 108]}>
        {place(ActiveSkill, { x: -52, scale: 0.88 })}
        <Text name="hero" role="name" fontSize={22} x={42} y={16} />
        <Text name="step" fontSize={19} size={[100, 26]} x={42} y={-16} />
      </Card>
    </Row>
    <Heading text="武圣加成" />
    <Scroll content={self.addList} size={[600, 240]} gap={4} inset={12} ground={<Card deep />}>
      <Text fontSize={20} align="left" size={[560, 30]} />
    </Scroll>
    <Row height={80} gap={24}>
      <Btn name="bBonds" node={self.bBonds} form="l" tone="jade" text="神器羁绊" onTap={self.onBonds} />
      <Btn name="bSelect" node={self.bSelect} form="l" text="设为神技" onTap={self.onSelect} />
      <Text name="tState" ref={self.tState} role="number" fontSize={24} size={[280, 40]} />
    </Row>
  </DialogPage>
));
