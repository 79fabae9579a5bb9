import { art, Btn, Card, place, Row, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Edge, StageBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import ActiveSkill from '#prefab/m/fairy/com/FSkItm';
import { HroPag } from '#s/m/hero/v/HroPag';
import { BANNER, Banner } from './com/HroTop';
import PassiveSkill from './com/HSkill';
import { PieceSlots, QualityMark, UnderCards } from './parts';

export default view(HroPag, (self) => (
  <UnderCards name="HroPag">
    <Banner>
      <PieceSlots nodes={[0, 1, 2, 3].map((at) => self.equipList[at])} onAdd={self.onAdd} />
      <sprite name="nFighting" node={self.nFighting} src="i/m/hero/fighting" x={130} y={-100} />
      <Edge side="bottom" height={BANNER}>
        <Power ref={self.nFv} y={-186} />
      </Edge>
    </Banner>
    <Card height={108}>
      <Row height={44} gap={8} y={24}>
        <Text text="品质" />
        <QualityMark ref={self.iQuality} />
        <Text text="      等级" />
        <Text name="level" ref={self.tLevel} role="number" fontSize={24} />
        <Text text="      羁绊" />
        <Text name="tTie" ref={self.tTie} role="name" />
      </Row>
      <Attrs ref={self.nAttr} columns={3} width={624} y={-24} />
    </Card>
    <Card deep height={144}>
      {place(ActiveSkill, { node: self.nSkill, x: -252, y: 14 })}
      <Text name="tSkill" ref={self.tSkill} role="name" fontSize={20} size={[112, 26]} x={-252} y={-48} />
      <sprite src={art('line-upright')} size={[4, 110]} x={-188} />
      <Row name="nPSkill" node={self.nPSkill} gap={12} x={66}>
        {PassiveSkill}
      </Row>
    </Card>
    <Row height={104} gap={12}>
      <StageBtn name="bSkin" node={self.bSkin} src="i/m/hero/btn_skin" text="皮肤" onTap={self.onSkin} />
      <StageBtn name="bComSkill" node={self.bComSkill} src="i/m/hero/btn_group" text="组合技" onTap={self.onComSkill} />
      <Btn name="bActive" node={self.bActive} form="l" text="激活" onTap={self.onActive} />
      <Btn name="bFight" node={self.bFight} form="l" text="出战" label={{ ref: self.tFight }} onTap={self.onFight} />
      <StageBtn
        name="bFormation"
        node={self.bFormation}
        src="i/m/hero/btn_array"
        text="战阵"
        onTap={self.onFormation}
      />
      <StageBtn name="bTie" node={self.bTie} src="i/m/hero/btn_tie" text="羁绊" onTap={self.onTie} />
    </Row>
  </UnderCards>
));
