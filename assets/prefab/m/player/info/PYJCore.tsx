import { Card, DialogPage, Picture, Rich, Scroll, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { SkinName, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { TOP } from '#prefab/m/yanJia/parts';
import { PYJCore } from '#s/m/player/info/v/mecha/PYJCore';
import Core from '../com/PYJCIt';

export default view(PYJCore, (self) => (
  <DialogPage name="PYJCore" size={[660, 900]} gap={8}>
    <Scroll horizontal content={self.cores} size={[590, 130]}>
      {Core}
    </Scroll>
    <Picture src={TOP} size={[600, 440]}>
      <Stand y={-100}>
        <node node={self.figure} y={110} />
      </Stand>
      <SkinName ref={self.namePlate} y={180} />
      <Power ref={self.power} y={-180} />
    </Picture>
    <Attrs ref={self.attrs} width={600} />
    <Card size={[600, 130]}>
      <Text name="skillName" ref={self.skillName} role="name" y={38} />
      <Rich ref={self.skillDesc} fontSize={20} width={560} y={-16} />
    </Card>
  </DialogPage>
));
