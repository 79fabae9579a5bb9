import { view } from '#kit';
import { PetSht } from '#s/m/pet/v/recycle/PetSht';
import { Recycling } from './com/recycling';

export default view(PetSht, (self) => (
  <Recycling
    self={self}
    name="PetSht"
    vista="storm"
    title="觉醒回退"
    rule="觉醒等级归零，返还觉醒时消耗的宠物与道具。"
    verb="回退"
    empty="没有已觉醒的宠物"
  />
));
