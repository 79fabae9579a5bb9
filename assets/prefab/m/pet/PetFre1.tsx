import { Btn, view } from '#kit';
import { PetFre1 } from '#s/m/pet/v/recycle/PetFre1';
import { Recycling } from './com/recycling';

export default view(PetFre1, (self) => (
  <Recycling
    self={self}
    name="PetFre1"
    vista="spring"
    title="批量放生"
    rule="宠物回归山林，返还全部投入，有几率留下已学技能的秘籍。"
    verb="放生"
    empty="没有可以放生的宠物"
  >
    <Btn name="pickPlain" text="选择普通" tone="jade" form="l" onTap={self.pickPlain} />
  </Recycling>
));
