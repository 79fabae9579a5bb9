import { Btn, DialogPage, Picture, Plate, Ribbon, Text, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { ToteFul } from '#s/m/pet/v/totem/ToteFul';

export default view(ToteFul, (self) => (
  <DialogPage name="ToteFul" size={[650, 800]}>
    <Picture src="i/com/top/jade" size={[590, 380]}>
      <node name="stand" y={-40} scale={0.8}>
        <sprite name="figure" node={self.figure} />
      </node>
      <Plate size={[320, 44]} y={-156}>
        <Text name="level" ref={self.level} role="light" fontSize={24} />
      </Plate>
      <Text name="promise" ref={self.promise} role="count" fontSize={20} align="right" x={278} y={166} />
    </Picture>
    <Attrs ref={self.attrs} columns={1} width={400} />
    <Cost ref={self.cost} />
    <Btn name="raiseBtn" node={self.raiseBtn} form="l" text="附灵" onTap={self.raise} />
    <Ribbon name="fullMark" node={self.fullMark} text="附灵已满" active={false} />
  </DialogPage>
));
