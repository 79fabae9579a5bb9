import { BigPage, place, use, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import { FairySkills } from '#prefab/m/fairy/com/parts';
import { PetAEq } from '#s/m/player/info/v/fairyGear/PetAEq';
import { PFairy } from '#s/m/player/info/v/partners/PFairy';
import Piece from '../com/PetAEq';
import { Entries, PartnerStage, TabRoom } from '../com/pageParts';

export default view(PFairy, (self) => (
  <BigPage name="PFairy" grows="picture" gap={8}>
    <TabRoom />
    <PartnerStage self={self} src="i/m/fairy/top_merge" height={676} mark="仙">
      <node name="fayEqpNod" node={self.fayEqpNod}>
        {[0, 1, 2, 3, 4, 5].map((at) =>
          place(Piece, {
            name: `piece${at + 1}`,
            x: at < 3 ? -256 : 256,
            y: 208 - 150 * (at % 3),
            with: [use(PetAEq, { ref: self.pieces[at] })],
          }),
        )}
      </node>
    </PartnerStage>
    <FairySkills row={self.Cnt} />
    <Entries>
      <StageBtn name="Bt_XianJ" src="i/m/fairy/btn_awaken" text="仙阶" onTap={self.showClass} />
      <StageBtn name="Bt_FaQi" src="i/m/grade/btn_soul" text="法器" onTap={self.showArtifact} />
      <StageBtn name="btn_pifu" node={self.btn_pifu} src="i/m/grade/btn_skin" text="皮肤" onTap={self.showSkins} />
    </Entries>
  </BigPage>
));
