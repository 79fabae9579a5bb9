import type { NodeProps } from '#engine/markup';
import { art, Btn, Card, COLOR, Heading, place, Rich, Row, Text, view } from '#kit';
import { AtTop } from '#prefab/m/grade/marks';
import { HSJHCm } from '#s/m/rahi/huanshou/v/HSJHCm';
import { Strips } from '../parts';
import SkillCell from './com/HSskIm';

function SkillBox(props: NodeProps) {
  return (
    <Card deep size={[292, 104]} {...props}>
      <node name="skill">
        {place(SkillCell, { x: -98, scale: 0.9 })}
        <Text name="name" role="name" fontSize={21} align="left" x={-52} y={30} />
        <Rich name="desc" fontSize={18} lineHeight={23} align="left" width={190} x={-52} y={-14} />
      </node>
      <Text name="later" role="number" />
    </Card>
  );
}

const Arrow = (props: NodeProps) => <sprite src={art('arrow')} size={[22, 28]} {...props} />;

export default view(HSJHCm, (self) => (
  <node name="HSJHCm" size={[652, 424]}>
    <Text ref={self.tAddsTitle} role="heading" fontSize={26} align="left" x={-306} y={182} />
    <Row height={36} gap={14} y={182}>
      <Text name="tNow" ref={self.tNow} role="heading" fontSize={32} />
      <Arrow node={self.nLevelArrow} />
      <Text name="tNext" ref={self.tNext} role="heading" fontSize={32} color={COLOR.greenInk} />
    </Row>
    <Strips node={self.nAdds} width={624} y={126} />
    <Heading line={140} label={{ ref: self.tSkillTitle, fontSize: 25 }} y={70} />
    <Row height={104} gap={8} y={-2}>
      <SkillBox name="now" node={self.nNowBox} />
      <Arrow node={self.nBoxArrow} />
      <SkillBox name="next" node={self.nNextBox} />
    </Row>
    <node node={self.nStep}>
      <Row node={self.nCosts} height={120} gap={24} x={-150} y={-130} />
      <Btn
        name="bEvolve"
        node={self.bUp}
        form="l"
        text="进化"
        label={{ ref: self.tUp }}
        x={160}
        y={-120}
        onTap={self.onUp}
      />
    </node>
    <Text name="tLimit" ref={self.tLimit} color={COLOR.red} fontSize={24} y={-122} />
    <Text name="tNewForm" ref={self.tNewForm} role="number" fontSize={19} x={160} y={-180} />
    <AtTop node={self.nFull} y={-130} />
  </node>
));
