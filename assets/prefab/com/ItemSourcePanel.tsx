/*
 * Shows an item with its name and description on one card, and the ways to get it on a second. The
 * grid of sources has no children here and is handed over as `nodeSource`. The cell's right edge
 * is at -212 + 56 = -156, which leaves 20 pixels before the texts at -136.
 */
import { Card, DialogPage, Grid, Heading, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ItemSourcePanel } from '#s/com/v/ItemSourcePanel';

export default view(
  ItemSourcePanel,
  (self) => (
    <DialogPage size={[650, 452]}>
      <Card size={[580, 156]}>
        <ItemCell ref={self.cell} side={112} x={-212} />
        <Text name="name" ref={self.txtItemName} role="name" fontSize={29} align="left" x={-136} y={38} />
        <Text name="description" ref={self.txtDesc} align="left" size={[406, 70]} wrap x={-136} y={-22} />
      </Card>
      <Heading text="获取途径" line={190} />
      <Card deep size={[580, 140]}>
        <Grid
          name="sources"
          node={self.nodeSource}
          width={540}
          justify="center"
          layout={{ spacingX: 40, spacingY: 22 }}
        />
      </Card>
    </DialogPage>
  ),
  { title: '获取材料' },
);
