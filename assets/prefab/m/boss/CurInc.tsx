/*
 * Lays out the warehouse dialog: a five-lane list of item cells filled through the CurInc
 * component's render, and a button with a red dot that takes everything through takeAll.
 */
import { Badge, Btn, Card, DialogPage, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { CurInc } from '#s/m/boss/v/com/cure/CurInc';

export default view(CurInc, (self) => (
  <DialogPage name="CurInc" size={[650, 926]} gap={14}>
    <VirtualList
      ref={self.ListV}
      render={self.render}
      item={<ItemCell side={102} />}
      lanes={5}
      gap={10}
      ground={<Card deep />}
      size={[590, 740]}
    />
    <Btn name="btn_get" form="l" text="一键领取" onTap={self.takeAll}>
      <Badge node={self.RedDot} x={100} y={28} />
    </Btn>
  </DialogPage>
));
