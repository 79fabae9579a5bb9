import { DialogPage, Picture, Text, view } from '#kit';
import { Section, Treasure } from '#prefab/m/marry/com/pieces';
import { MRFV } from '#s/m/marry/v/ring/MRFV';

export default view(MRFV, (self) => (
  <DialogPage name="MRFV" size={[650, 620]}>
    <Picture src="i/m/marry/ring" size={[580, 290]}>
      <Treasure node={self.ani} y={20} scale={0.7} />
      <Text name="name" ref={self.thingName} role="title" fontSize={34} y={-108} />
    </Picture>
    <Section titleRef={self.heading} textRef={self.base} />
    <Section node={self.ringPart} title="共鸣属性" textRef={self.gm} />
  </DialogPage>
));
