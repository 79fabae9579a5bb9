import { BigPage, Card, tappable, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import { TOP, WordsCard } from '#prefab/m/yanJia/parts';
import { PYanJia } from '#s/m/player/info/v/mecha/PYanJia';
import Piece from '../com/PYJEIt';
import { Entries, PartnerStage, TabRoom } from '../com/pageParts';

export default view(PYanJia, (self) => (
  <BigPage name="PYanJia" grows="picture" gap={8}>
    <TabRoom />
    <PartnerStage self={self} src={TOP} height={708} mark="甲">
      <node name="pieces" node={self.pieces}>
        {[0, 1, 2, 3, 4, 5].map((at) => (
          <Card name={`piece${at + 1}`} size={[108, 132]} x={at < 3 ? -256 : 256} y={200 - 148 * (at % 3)}>
            {Piece}
          </Card>
        ))}
      </node>
    </PartnerStage>
    {tappable(<WordsCard name="btn_SSK" skill={self.activeSkill} title={self.activeName} words={self.activeDesc} />, {
      onTap: self.showActiveSkill,
    })}
    <Entries>
      <StageBtn name="btnSuit" src="i/m/yanJia/img_yj_ta3" text="套装" onTap={self.showSuits} />
      <StageBtn name="btnCore" src="i/m/grade/btn_soul" text="核心" onTap={self.showCores} />
      <StageBtn name="btnBH" src="i/m/yanJia/soul_1" text="兵魂" onTap={self.showSouls} />
      <StageBtn name="btnBW" src="i/m/hero/btn_array" text="兵卫" onTap={self.showGuard} />
      <StageBtn name="btn_pifu" src="i/m/yanJia/btn_skin" text="皮肤" onTap={self.showSkins} />
    </Entries>
  </BigPage>
));
