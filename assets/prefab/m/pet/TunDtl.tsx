import { Btn, DialogPage, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { TunDtl } from '#s/m/pet/v/devour/TunDtl';
import { Change } from './com/figures';

export default view(TunDtl, (self) => (
  <DialogPage name="TunDtl" size={[650, 670]} gap={18}>
    <Change ref={self.change} />
    <Text name="note" ref={self.note} size={[560, 34]} />
    <Cost ref={self.cost} />
    <Btn name="confirm" text="吞噬" label={{ ref: self.action }} form="l" onTap={self.confirm} />
  </DialogPage>
));
