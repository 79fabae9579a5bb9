import { art, BigPage, Card, Plate, place, Row, Scroll, use, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import ActiveSkill from '#prefab/m/fairy/com/FSkItm';
import { PieceSlots, QualityMark } from '#prefab/m/hero/parts';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { PHero } from '#s/m/player/info/v/heroes/PHero';
import { PHrCIt } from '#s/m/player/info/v/heroes/PHrCIt';
import HeroCard from '../com/PHrCrd';
import PassiveSkill from '../com/PHrPSk';
import { Entries, PartnerStage, TabRoom } from '../com/pageParts';

const Bond = view(PHrCIt, (self) => (
  <Plate solid name="bond" size={[214, 152]}>
    <sprite ref={self.iTeamName} y={54} scale={0.8} />
    <Row name="nParent" node={self.nParent} gap={1} y={-18}>
      {HeroCard}
    </Row>
  </Plate>
));

export default view(PHero, (self) => (
  <BigPage name="PHero" grows="picture" gap={8}>
    <TabRoom />
    <Scroll horizontal centred name="bonds" content={self.bonds} size={[652, 152]} gap={5} padding={0}>
      {Bond}
    </Scroll>
    <PartnerStage self={self} src="i/m/hero/top" height={504} badge={<QualityMark ref={self.quaSp} />}>
      <PieceSlots nodes={[0, 1, 2, 3].map((at) => self.equipList[at])} />
    </PartnerStage>
    <Card height={144}>
      {place(ActiveSkill, { x: -252, y: 14, with: [use(FSkItm, { ref: self.activeSkill })] })}
      <sprite src={art('line-upright')} size={[4, 110]} x={-188} />
      <Row name="Cnt1" node={self.Cnt1} gap={12} x={66}>
        {PassiveSkill}
      </Row>
    </Card>
    <Entries>
      <StageBtn name="bComSkill" src="i/m/hero/btn_group" text="组合技" onTap={self.showGroupSkill} />
      <StageBtn name="bFormation" src="i/m/hero/btn_array" text="战阵" onTap={self.showArray} />
      <StageBtn name="bTie" src="i/m/hero/btn_tie" text="羁绊" onTap={self.showBond} />
    </Entries>
  </BigPage>
));
