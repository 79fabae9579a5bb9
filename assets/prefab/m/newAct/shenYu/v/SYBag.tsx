import { BIG, BigPage, Card, CELL, Plate, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SYBag } from '#s/m/newAct/shenYu/activity/v/bag/SYBag';

export default view(SYBag, (self) => (
  <BigPage
    name="SYBag"
    grows="bagSW"
    over={
      <Plate solid name="iNull" node={self.iNull} size={[280, 56]}>
        <Text role="light" fontSize={24} text="这里空空如也" />
      </Plate>
    }
  >
    <VirtualList
      name="bagSW"
      ref={self.bagSW}
      render={self.renderCell}
      item={<ItemCell side={CELL.bag} named />}
      lanes={5}
      gap={10}
      size={[BIG.width, 980]}
      inset={8}
      ground={<Card deep />}
    />
  </BigPage>
));
