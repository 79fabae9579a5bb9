import { Btn, DialogPage, Text, view } from '#kit';
import { Amount } from '#prefab/com/widgets';
import { Price } from '#prefab/m/shopM/parts';
import { PSBuyL } from '#s/m/newAct/fsPass/v/PSBuyL';
import { PrizeWell } from './parts';

export default view(PSBuyL, (self) => (
  <DialogPage name="PSBuyL" size={[650, 620]} gap={20}>
    <Text name="target" ref={self.target} role="heading" fontSize={26} size={[590, 38]} />
    <PrizeWell holder={self.prizes} height={214} />
    <Amount ref={self.amount} bare />
    <Price text="花费" icon={self.currency} amount={self.cost} />
    <Btn name="buy" form="l" width={220} text="购买" onTap={self.buy} />
  </DialogPage>
));
