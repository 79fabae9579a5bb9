import { Btn, DialogPage, Text, view } from '#kit';
import { Amount } from '#prefab/com/widgets';
import { Price } from '#prefab/m/shopM/parts';
import { SYTrBy } from '#s/m/newAct/shenYu/activity/v/pass/SYTrBy';

export default view(SYTrBy, (self) => (
  <DialogPage name="SYTrBy" size={[650, 420]} gap={24}>
    <Text name="target" ref={self.target} role="heading" fontSize={34} />
    <Amount ref={self.amount} bare />
    <Price text="花费" icon={self.currency} amount={self.cost} />
    <Btn name="buy" form="l" text="购买" onTap={self.buy} />
  </DialogPage>
));
