import { Card, Heading, place, Scroll, use, view } from '#kit';
import { SkillSlot } from '#prefab/com/pet/skills';
import { Popup } from '#prefab/com/popup';
import { CrdPry } from '#s/m/pet/v/codex/CrdPry';
import { PetPry } from '#s/m/pet/v/com/PetPry';
import Attributes from './com/PetPry';

export default view(CrdPry, (self) => (
  <Popup self={self} name="CrdPry" size={[650, 620]} title="宠物属性">
    <Heading text="满级属性" />
    {place(Attributes, { with: [use(PetPry, { ref: self.PryNd })] })}
    <Heading text="技能预览" />
    <Scroll grid content={self.Cnt} size={[590, 270]} gap={6} padding={10} inset={8} ground={<Card deep />}>
      <SkillSlot named />
    </Scroll>
  </Popup>
));
