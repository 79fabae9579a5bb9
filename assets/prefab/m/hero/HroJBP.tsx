import { Card, Column, DialogPage, Heading, Row, Text, view } from '#kit';
import { HroJBP } from '#s/m/hero/v/bond/HroJBP';
import { Trio } from './parts';

export default view(HroJBP, (self) => (
  <DialogPage name="HroJBP" size={[660, 960]} gap={8}>
    <Trio role1={self.role1} role2={self.role2} role3={self.role3} title={self.tName} />
    <Heading text="羁绊属性" />
    <Card size={[600, 92]}>
      <Row name="baseAtrr" node={self.baseAtrr} gap={36} y={16}>
        <Text name="txt1" role="number" fontSize={24} />
      </Row>
      <Text name="tState" ref={self.tState} role="caption" fontSize={20} y={-22} />
    </Card>
    <Heading text="羁绊成就" />
    <Column name="spAtrr" node={self.spAtrr} size={[600, 294]} gap={6}>
      <Card size={[600, 94]}>
        <Text name="name" role="heading" fontSize={30} align="left" x={-278} y={18} />
        <Text name="need" fontSize={21} align="left" x={-136} y={17} />
        <Text name="gain" role="number" align="left" x={-278} y={-20} />
        <sprite name="reached" src="i/com/b/img_yijihuo" x={230} scale={0.8} />
      </Card>
    </Column>
  </DialogPage>
));
