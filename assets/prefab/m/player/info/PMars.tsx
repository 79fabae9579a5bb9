import { BigPage, Card, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import { PMars } from '#s/m/player/info/v/partners/PMars';
import { Entries, PartnerStage, TabRoom, WarGodSkills } from '../com/pageParts';

export default view(PMars, (self) => (
  <BigPage name="PMars" grows="picture" gap={8}>
    <TabRoom />
    <PartnerStage self={self} src="i/com/prev/bg_zhanshen_banner" height={668} />
    <Card height={140}>
      <WarGodSkills name="Cnt" node={self.Cnt} />
    </Card>
    <Entries>
      <StageBtn name="Bt_Rider" src="i/m/grade/btn_psychic" text="战骑" onTap={self.showMount} />
      <StageBtn name="Bt_ShenJ" src="i/m/role/ghost/level" text="神阶" onTap={self.showClass} />
      <StageBtn name="Bt_ZhanB" src="i/m/role/ghost/weapon" text="战宝" onTap={self.showTreasure} />
      <StageBtn name="btnDan" src="i/m/grade/btn_pill" text="炼神" onTap={self.showPills} />
      <StageBtn name="btn_pifu" src="i/m/grade/btn_skin" text="皮肤" onTap={self.showSkins} />
    </Entries>
  </BigPage>
));
