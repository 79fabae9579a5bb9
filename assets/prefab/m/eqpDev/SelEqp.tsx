import { Card, DialogPage, Rich, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SelEqp } from '#s/m/eqpDev/v/starUp/SelEqp';

export default view(SelEqp, (self) => (
  <DialogPage size={[650, 520]}>
    <Rich ref={self.lbl_tTip} fontSize={25} />
    <Rich ref={self.lbl_nTip} />
    <VirtualList
      ref={self.list}
      render={self.renderPiece}
      item={<ItemCell />}
      lanes={5}
      gap={12}
      size={[590, 330]}
      inset={12}
      ground={<Card deep />}
    />
  </DialogPage>
));
