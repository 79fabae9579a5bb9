import { BIG, BigPage, Card, CELL, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SYBag } from '#s/m/newAct/shenYu/activity/v/bag/SYBag';

export default view(SYBag, (self) => (
  <BigPage name="SYBag" grows="bagSW">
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
