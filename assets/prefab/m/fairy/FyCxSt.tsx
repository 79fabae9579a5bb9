import { art, BIG, BigPage, Card, COLOR, Row, Text, turning, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost } from '#prefab/com/growth';
import { FullMark, MainBtn, Stand } from '#prefab/com/skinParts';
import { FyCxSt } from '#s/m/fairy/v/gear/FyCxSt';
import { DETAILS, NothingWorn, OnGearStage } from './com/gearParts';
import { MergedStage, UnderToggles } from './com/parts';

export default view(FyCxSt, (self) => (
  <BigPage name="FyCxSt" grows="picture" gap={4}>
    <UnderToggles />
    <MergedStage src="i/m/grade/top_ember">
      <Stand y={-130}>
        <sprite src={art('rays')} color={COLOR.gold} size={[340, 340]} y={160} with={[turning(24)]} />
        <ItemCell ref={self.cell} side={144} y={160} />
        <node name="effect" node={self.effect} y={160} />
      </Stand>
      <OnGearStage self={self} />
    </MergedStage>
    <node name="details" node={self.details} size={[BIG.width, DETAILS]}>
      <Card height={206} y={83}>
        <Row height={40} gap={24} y={62}>
          <Text name="pieceName" ref={self.pieceName} role="name" fontSize={27} />
          <Text name="levels" ref={self.levels} role="heading" />
        </Row>
        <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={18} />
      </Card>
      <node name="raising" node={self.raising}>
        <Cost ref={self.cost} y={-60} />
        <MainBtn name="strengthen" node={self.button} text="强化" onTap={self.strengthen} y={-140} />
      </node>
      <FullMark node={self.full} text="已满级" y={-104} />
    </node>
    <NothingWorn node={self.nothingWorn} />
  </BigPage>
));
