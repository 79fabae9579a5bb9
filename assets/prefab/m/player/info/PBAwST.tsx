import { Card, DialogPage, Heading, Rich, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { PBAwST } from '#s/m/player/info/v/beasts/PBAwST';

export default view(PBAwST, (self) => (
  <DialogPage name="PBAwST" size={[650, 480]}>
    <Card size={[590, 150]}>
      <SkillCell ref={self.cell} side={104} x={-216} />
      <Text name="tName" ref={self.tName} role="name" fontSize={30} align="left" x={-140} />
      <Text name="tState" ref={self.tState} role="name" align="right" x={266} />
    </Card>
    <Heading text="技能效果" line={180} />
    <Card deep size={[590, 160]}>
      <Rich name="tEffect" ref={self.tEffect} width={540} />
    </Card>
  </DialogPage>
));
