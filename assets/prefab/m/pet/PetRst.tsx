import { view } from '#kit';
import { PetRst } from '#s/m/pet/v/recycle/PetRst';
import { Recycling } from './com/recycling';

export default view(PetRst, (self) => (
  <Recycling
    self={self}
    name="PetRst"
    vista="frost"
    title="宠物重置"
    rule="等级、转生、资质与形态恢复初始，返还全部培养材料。"
    verb="重置"
    empty="没有培养过的宠物"
  />
));
