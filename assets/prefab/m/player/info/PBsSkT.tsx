import { Card, DialogPage, Rich, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { PBsSkT } from '#s/m/player/info/v/beasts/PBsSkT';

export default view(PBsSkT, (self) => (
  <DialogPage name="PBsSkT" size={[650, 440]}>
    <Card name="node1" size={[590, 140]}>
      <SkillCell ref={self.cell} side={104} x={-216} />
      <Text name="LabelName" ref={self.LabelName} role="name" fontSize={30} align="left" x={-140} />
    </Card>
    <Card deep size={[590, 190]}>
      <Rich name="RichDesc" ref={self.RichDesc} lineHeight={34} width={540} />
    </Card>
  </DialogPage>
));
