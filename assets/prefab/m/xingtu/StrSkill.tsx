import { view } from '#kit';
import { StrSkill } from '#s/m/xingtu/v/StrSkill';
import { SkillPopup } from './pieces';

export default view(StrSkill, (self) => (
  <SkillPopup self={self} name="StrSkill" title="星系技能" hint="激活对应的星位即可学会，学会后全部生效" />
));
