/*
 * Offers the souls that can be set into a slot, as a list in a dialog with a button for getting
 * more.
 */
import { Btn, Card, DialogPage, Plate, Rich, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DrgInl } from '#s/m/dragon/v/soul/DrgInl';
import { MarkedBtn } from './parts';

/**
 * A plain element and not a view, so its parts have names but no bindings. 镶嵌 and 已镶嵌 share x 208
 * and are meant to alternate.
 */
const row = (
  <Card size={[570, 128]}>
    <ItemCell name="cell" side={96} x={-222} />
    <Text name="name" role="name" align="left" x={-162} y={36} />
    <Text name="power" role="number" align="left" x={-20} y={36} />
    <Rich name="skill" fontSize={19} align="left" width={290} anchor={[0, 1]} x={-162} y={12} />
    <MarkedBtn name="inlay" form="m" width={126} text="镶嵌" x={208} />
    <Text name="worn" role="heading" text="已镶嵌" x={208} />
  </Card>
);

/**
 * The empty notice goes in through `over`, apart from the dialog's children, so it takes no place
 * between list and button.
 */
export default view(DrgInl, (self) => (
  <DialogPage
    name="DrgInl"
    size={[650, 900]}
    over={
      <Plate solid name="empty" node={self.empty} size={[340, 80]} y={40}>
        <Text role="light" fontSize={24} text="没有该类型的龙魂" />
      </Plate>
    }
  >
    <VirtualList
      ref={self.list}
      render={self.renderSoul}
      item={row}
      size={[590, 730]}
      ground={<Card deep />}
      inset={8}
    />
    <Btn name="wish" tone="jade" text="获取龙魂" onTap={self.onWish} />
  </DialogPage>
));
