import { art, COLOR, Rich, Strip, view } from '#kit';
import { SkillIcon } from '#prefab/com/pet/skills';
import { PetWkI } from '#s/m/pet/v/com/PetWkI';

export default view(PetWkI, (self) => (
  <Strip name="PetWkI" size={[600, 40]}>
    <SkillIcon ref={self.Skill1} scale={0.36} x={-272} />
    <Rich name="before" ref={self.SkillStr1} fontSize={20} align="left" x={-248} />
    <sprite src={art('arrow')} scale={0.5} x={10} />
    <Rich name="after" ref={self.SkillStr2} fontSize={20} color={COLOR.greenInk} align="left" x={36} />
  </Strip>
));
