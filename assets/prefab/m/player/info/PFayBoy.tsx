import { BigPage, Card, Column, Grid, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import Skill from '#prefab/m/fayBoy/com/FyBySk';
import { PFayBoy } from '#s/m/player/info/v/boys/PFayBoy';
import Head from '../com/PBoyIt';
import { Entries, PartnerStage, TabRoom } from '../com/pageParts';

export default view(PFayBoy, (self) => (
  <BigPage name="PFayBoy" grows="picture" gap={8}>
    <TabRoom />
    <PartnerStage self={self} src="i/m/fayBoy/garden" height={594}>
      <Column name="boyILy" node={self.boyILy} gap={16} x={-250} y={60}>
        {Head}
      </Column>
    </PartnerStage>
    <Card height={214}>
      <Grid name="Cnt" node={self.Cnt} width={620} justify="center" layout={{ spacingX: 20 }}>
        {Skill}
      </Grid>
    </Card>
    <Entries>
      <StageBtn name="btnMed" src="i/m/fayBoy/cauldron" text="仙药" onTap={self.showDrugs} />
      <StageBtn name="btnToy" src="i/m/fayBoy/master" text="玩具" onTap={self.showToys} />
      <StageBtn name="btn_pifu" src="i/m/fayBoy/btn_pifu" text="皮肤" onTap={self.showSkins} />
    </Entries>
  </BigPage>
));
