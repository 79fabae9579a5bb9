/*
 * Lays out the dialog for using many bag items at once: a five-lane list filled through
 * renderCell, a text for the case of nothing to use, and one button that calls the component's use
 * method.
 */
import { Btn, Card, DialogPage, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { OneKUs } from '#s/m/bag/v/OneKUs';

export default view(OneKUs, (self) => (
  <DialogPage size={[650, 561]} over={<Text node={self.nothing} text="没有可以一键使用的道具" />}>
    <VirtualList
      ref={self.list}
      render={self.renderCell}
      item={<ItemCell named />}
      lanes={5}
      laneGap={14}
      gap={4}
      size={[590, 380]}
      ground={<Card deep />}
      inset={10}
    />
    <Btn name="btnUse" node={self.btnUse} form="l" text="全部使用" onTap={self.use} />
  </DialogPage>
));
