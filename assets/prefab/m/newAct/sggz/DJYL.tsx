import { BIG, Card, DialogPage, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { DJYL } from '#s/m/newAct/sggz/v/DJYL';

const WIDTH = BIG.width - 62;
const row = (
  <Card name="row" size={[WIDTH, 126]}>
    <Text name="layer" role="heading" x={-WIDTH / 2 + 80} />
    <ItemRow name="items" side={88} anchor={[0, 0.5]} x={-WIDTH / 2 + 160} />
  </Card>
);

export default view(DJYL, (self) => (
  <DialogPage name="DJYL" size={[650, 806]} gap={10}>
    <Text ref={self.now} role="heading" />
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[WIDTH, 670]} gap={8} />
  </DialogPage>
));
