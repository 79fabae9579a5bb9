import { DialogPage, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Amount } from '#prefab/com/widgets';
import { XBExTp } from '#s/m/newAct/fndBao/v/window/XBExTp';

export default view(XBExTp, (self) => (
  <DialogPage name="XBExTp" size={[650, 500]} buttons gap={10}>
    <ItemCell ref={self.prize} side={98} />
    <Text ref={self.itemName} role="name" />
    <Text ref={self.price} />
    <Amount bare ref={self.amount} />
  </DialogPage>
));
