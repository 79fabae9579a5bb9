import { BigPage, Card, Picture, tappable, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Edge, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { WordsCard } from '#prefab/m/yanJia/parts';
import { PGhoWp } from '#s/m/player/info/v/zorvan/PGhoWp';
import { NameLine, TabRoom } from '../com/pageParts';

const STAGE = 540;

export default view(PGhoWp, (self) => (
  <BigPage name="PGhoWp" grows="picture" most={320} gap={6}>
    <TabRoom height={174} />
    <Picture ref={self.backdrop} height={STAGE}>
      <Stand y={-130}>
        <node name="figure" node={self.figure} />
      </Stand>
      <Edge side="top" height={STAGE}>
        <NameLine title={self.labNam} level={self.labLv} y={226} />
        <StageBtn name="btnSkin" src="i/m/role/ghost/skin" text="皮肤" x={266} y={208} onTap={self.showSkins} />
      </Edge>
      <Edge side="bottom" height={STAGE}>
        <Power ref={self.batNod} y={-226} />
      </Edge>
    </Picture>
    <Card height={104}>
      <Attrs ref={self.attrs} width={624} />
    </Card>
    {tappable(
      <WordsCard name="weaponSkill" height={106} skill={self.skill} title={self.skillName} words={self.skillDesc} />,
      { onTap: self.showSkill },
    )}
  </BigPage>
));
