import { view } from '#kit';
import { StarSkillChoice } from '#s/m/xingtu/v/StarSkillChoice';
import { SkillPopup } from './pieces';

export default view(StarSkillChoice, (self) => (
  <SkillPopup self={self} name="StarSkillChoice" title="选用技能" hint="每类星图可选用一个技能，其属性翻倍" />
));
