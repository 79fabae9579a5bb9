import type { NodeProps } from '#engine/markup';
import { art, BIG, BigPage, Btn, Card, COLOR, Heading, Rich, Row, Text, view } from '#kit';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { FyCxEq } from '#s/m/fairy/v/gear/FyCxEq';
import { DETAILS, OnGearStage } from './com/gearParts';
import { MergedFigure, MergedStage, UnderToggles } from './com/parts';

function Suit({ title, ...props }: NodeProps & { title: string }) {
  return (
    <Card deep size={[276, 200]} {...props}>
      <Rich name="RichTitle" text={title} y={70} />
      <Text name="LabelPry" role="number" fontSize={22} lineHeight={31} width={250} />
      <Rich name="RichDesc" fontSize={20} y={-72} />
    </Card>
  );
}

export default view(FyCxEq, (self) => (
  <BigPage name="FyCxEq" grows="picture" gap={4}>
    <UnderToggles />
    <MergedStage src="i/m/fairy/top_gear">
      <MergedFigure />
      <OnGearStage self={self} />
    </MergedStage>
    <node name="details" size={[BIG.width, DETAILS]}>
      <Card height={278} y={47}>
        <Heading line={150} label={{ ref: self.tSuitTitle }} y={110} />
        <Row name="suits" gap={10} y={-20}>
          <Suit name="nCurr" node={self.nCurr} title={`当前效果<color=${COLOR.greenInk}>（已激活）</c>`} />
          <sprite name="nArrow" node={self.nArrow} src={art('arrow')} size={[30, 44]} />
          <Suit name="nNext" node={self.nNext} title={`下级效果<color=${COLOR.red}>（未激活）</c>`} />
          <node name="nFull" node={self.nFull} size={[276, 200]}>
            <FullMark text="已满阶" scale={0.62} />
          </node>
        </Row>
      </Card>
      <Row name="buttons" gap={24} y={-144}>
        <Btn name="nBreak" node={self.nBreak} tone="paper" text="分解" onTap={self.toBreak} />
        <MainBtn name="nOKEqp" node={self.nOKEqp} text="一键穿戴" onTap={self.wearAll} />
        <Btn name="nStar" node={self.nStar} tone="jade" text="升星" onTap={self.toStarUp} />
      </Row>
    </node>
  </BigPage>
));
