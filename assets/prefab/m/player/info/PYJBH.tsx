import { art, Card, COLOR, DialogPage, Heading, Plate, Rich, Text, view } from '#kit';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Vista } from '#prefab/m/rahi/parts';
import { PYJBH } from '#s/m/player/info/v/mecha/PYJBH';
import { Tag } from '../com/pageParts';

export default view(PYJBH, (self) => (
  <DialogPage name="PYJBH" size={[660, 740]} gap={10}>
    <Vista mood="frost" size={[600, 320]}>
      <node name="parts" node={self.parts}>
        {[1, 2, 3, 4].map((id) => (
          <node name={`soul${id}`} x={(id - 2.5) * 142} y={40}>
            <sprite src={art('medal-teal')} size={[112, 112]} y={24} />
            <sprite src={`i/m/yanJia/soul_${id}`} y={24} scale={0.85} />
            <Plate solid size={[130, 56]} y={-62} />
            <Text name="lv" role="light" fontSize={20} y={-50} text="未激活" />
            <Text name="num" role="count" fontSize={18} color={COLOR.gold} y={-74} />
            <sprite name="upR" src={art('arrow-up')} x={-48} y={62} active={false} />
          </node>
        ))}
      </node>
      <Power ref={self.power} y={-116} />
    </Vista>
    <Card size={[600, 130]}>
      <SkillCell ref={self.skill} side={88} x={-238} />
      <Tag name="nFull" node={self.nFull} text="满级" x={-256} y={40} />
      <Text ref={self.skillName} role="name" align="left" x={-176} y={34} />
      <Text name="skillLv" ref={self.skillLv} role="number" align="right" x={276} y={34} />
      <Rich ref={self.skillDesc} fontSize={20} align="left" width={450} anchor={[0, 1]} x={-176} y={12} />
    </Card>
    <Heading text="兵魂总属性" line={180} />
    <Attrs ref={self.attrs} width={600} />
  </DialogPage>
));
