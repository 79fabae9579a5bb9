import { view } from '#kit';
import { Pet } from '#s/m/pet/v/window/Pet';
import { Holders } from './com/tabbed';

export default view(Pet, (self) => <Holders name="Pet" tabs={self.tabs} count={5} />, {
  BtnStrs: '灵宠,技能,吞噬,觉醒,图腾',
});
