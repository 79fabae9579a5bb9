import { ArrowBtn, Card, Scroll, view } from '#kit';
import { SkillSlot } from '#prefab/com/pet/skills';
import { PetSkl } from '#s/m/pet/v/main/PetSkl';

export default view(PetSkl, (self) => (
  <Card name="PetSk1" size={[652, 190]}>
    <Scroll grid ref={self.SV} content={self.Cnt} size={[624, 140]} gap={0} padding={10} y={10}>
      <SkillSlot named />
    </Scroll>
    <ArrowBtn to="down" name="more" node={self.BT_JT} onTap={self.toEnd} y={-72} />
  </Card>
));
