import { Btn, Card, DialogPage, Heading, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TstRst } from '#s/m/fuBen/test/v/scene/TstRst';

export default view(TstRst, (self) => (
  <DialogPage name="TstRst" size={[650, 480]} gap={16}>
    <Text ref={self.kills} role="name" fontSize={28} />
    <Heading text="本场收益" line={180} />
    <Card deep size={[590, 170]}>
      <ItemRow node={self.prizes} side={98} />
      <Text node={self.nothing} role="heading" text="未击杀妖物，没有收益" />
    </Card>
    <Btn name="ok" label={{ ref: self.buttonText }} onTap={self.colse} />
  </DialogPage>
));
