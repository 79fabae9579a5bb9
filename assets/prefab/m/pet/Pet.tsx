import { view } from '#kit';
import { Pet } from '#s/m/pet/v/window/Pet';

export default view(Pet, () => <node name="Pet" />, {
  BtnStrs: '灵宠,技能,吞噬,觉醒,图腾',
});
