import { Card, DialogPage, Heading, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { XnTTPR } from '#s/m/fuBen/paTa/v/XnTTPR';

export default view(XnTTPR, (self) => (
  <DialogPage name="XnTTPR" size={[650, 330]}>
    <Heading text="通关本层可得" line={150} />
    <Card deep size={[590, 170]}>
      <ItemRow node={self.prizes} side={92} gap={36} height={126} />
    </Card>
  </DialogPage>
));
