import { BigPage, Card, COLOR, Line, Picture, Plate, Rich, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Edge, MainBtn, SkillRow, SkinList, SkinName, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SKIN_FIELDS } from '#s/com/v/SkinStrip';
import { Skin } from '#s/m/skin/v/Skin';

const STAGE = 466;

export default view(Skin, (self) => (
  <BigPage name="Skin" grows="picture" gap={6}>
    <Picture src="i/m/skin/fashion" height={STAGE}>
      <Stand y={-112}>
        <node name="figure" node={self.AnimS} />
      </Stand>
      <Edge side="top" height={STAGE}>
        <SkinName ref={self.namePlate} y={190} />
        <StageBtn name="BT_ZL" node={self.BT_ZL} src="i/m/skin/soul" text="注灵" onTap={self.onSoul} x={-262} y={164}>
          <Plate solid size={[80, 28]} y={-64}>
            <Text ref={self.ZLL} role="count" fontSize={18} color={COLOR.gold} />
          </Plate>
        </StageBtn>
        <StageBtn
          name="BT_LS"
          node={self.BT_LS}
          src="i/m/skin/spirit"
          text="炼神"
          onTap={self.onSpirit}
          x={-262}
          y={24}
        >
          <Plate solid size={[80, 28]} y={-64}>
            <Text ref={self.LScount} role="count" fontSize={18} color={COLOR.gold} />
          </Plate>
        </StageBtn>
      </Edge>
      <Edge side="bottom" height={STAGE}>
        <Power ref={self.power} y={-196} />
        <StageBtn
          name="BT_HH"
          node={self.BT_HH}
          icon={self.wearIcon}
          label={{ ref: self.wearText }}
          onTap={self.onWear}
          x={262}
          y={-170}
        />
      </Edge>
    </Picture>
    <SkinList ref={self.strip} tabs={SKIN_FIELDS} />
    <Card height={228}>
      <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={102} />
      <Rich name="TeshuRich" ref={self.TeshuRich} fontSize={20} y={3} />
      <Line width={600} y={-16} />
      <SkillRow ref={self.skills} y={-63} />
    </Card>
    <node name="foot" size={[652, 80]}>
      <MainBtn name="BT_SX" node={self.BT_SX} width={260} label={{ ref: self.LbBt }} onTap={self.onMain} />
      <sprite name="WJH" node={self.WJH} src="i/com/b/img_weijihuo" active={false} />
    </node>
  </BigPage>
));
