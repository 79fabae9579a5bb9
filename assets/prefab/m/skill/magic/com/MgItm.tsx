import { Btn, Card, Rich, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { MgItm } from '#s/m/skill/v/pages/MgItm';

export default view(MgItm, (self) => (
  <Card name="MgItm" height={140}>
    <SkillCell ref={self.iconNd} side={100} x={-258}>
      <node name="flash" node={self.aniNd} />
    </SkillCell>
    <Text name="name" ref={self.nameLb} role="name" fontSize={25} align="left" x={-192} y={44} />
    <Text name="state" ref={self.openLb} role="number" fontSize={20} align="right" x={304} y={44} />
    <Rich name="text" ref={self.descLb} fontSize={20} lineHeight={24} width={376} align="left" x={-192} y={2} />
    {tappable(
      <Text
        name="forge"
        ref={self.descSD}
        role="caption"
        color="#1b7f86"
        size={[376, 36]}
        align="left"
        x={-192}
        y={-44}
      />,
      { onTap: self.openForge },
    )}
    <Btn name="activate" node={self.bActive} form="s" text="激活" x={250} y={-18} onTap={self.activate} />
  </Card>
));
