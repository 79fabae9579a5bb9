import { BigPage, Card, Picture, place, Row, tappable, use, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Edge, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { PGhEqI } from '#s/m/player/info/v/zorvan/PGhEqI';
import { PGhoSf } from '#s/m/player/info/v/zorvan/PGhoSf';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import Slot from '../com/PGhEqI';
import { NameLine, TabRoom, TransformSkill } from '../com/pageParts';

const STAGE = 626;

export default view(PGhoSf, (self) => (
  <BigPage name="PGhoSf" grows="picture" most={320} gap={6}>
    <TabRoom height={174} />
    <Picture ref={self.backdrop} height={STAGE}>
      <Stand y={-150} scale={1.1}>
        <node name="gradEfNd" node={self.gradEfNd} />
        <node name="nodeAia" node={self.nodeAia} />
      </Stand>
      {EQUIPMENT_PARTS.map((_, at) =>
        place(Slot, {
          name: `item${at}`,
          x: at < 5 ? -266 : 266,
          y: 140 - (at % 5) * 97,
          with: [use(PGhEqI, { ref: self.slots[at] })],
        }),
      )}
      <Edge side="top" height={STAGE}>
        <NameLine title={self.labNam} level={self.labLv} y={268} />
        <StageBtn name="btnMed" src="i/m/role/ghost/pill" text="灵丹" x={-266} y={252} onTap={self.askPills} />
        <StageBtn name="btnSkin" src="i/m/role/ghost/skin" text="皮肤" x={266} y={252} onTap={self.showSkins} />
      </Edge>
      <Edge side="bottom" height={STAGE}>
        <Power ref={self.batNod} y={-268} />
      </Edge>
    </Picture>
    <Card height={130}>
      <TransformSkill name="BtnSkillLeft" node={self.BtnSkillLeft} x={-260} />
      <Row name="laySkill" node={self.laySkill} gap={16}>
        {tappable(<SkillCell side={82} named />)}
      </Row>
      <TransformSkill name="BtnSkillRight" node={self.BtnSkillRight} x={260} />
    </Card>
  </BigPage>
));
