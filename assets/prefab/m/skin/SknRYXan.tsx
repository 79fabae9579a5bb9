import { tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { SknRYXan } from '#s/m/skin/v/SknRYXan';
import { Outfits } from './suits';

export default view(SknRYXan, (self) => {
  const skill = <SkillCell name="SX_skill" node={self.SX_skill} ref={self.skillCell} named x={-246} y={-14} />;
  return (
    <Outfits self={self} name="SknRYXan" src="i/m/skin/glory" skill={tappable(skill, { onTap: self.showSkill })} />
  );
});
