import { view } from '#kit';
import { PetBreak } from '#s/m/pet/v/recycle/PetBreak';
import { Recycling } from './com/recycling';

export default view(PetBreak, (self) => (
  <Recycling
    self={self}
    name="PetBreak"
    vista="desert"
    title="吞噬拆解"
    rule="品质恢复初始，返还吞噬过的副宠与提品神丹。"
    verb="拆解"
    empty="没有提升过品质的宠物"
  />
));
