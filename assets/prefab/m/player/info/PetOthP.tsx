import {
  ArrowBtn,
  BIG,
  BigPage,
  Btn,
  Card,
  Column,
  Heading,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { SkillSlot } from '#prefab/com/pet/skills';
import { Power } from '#prefab/com/widgets';
import PetHead from '#prefab/m/com/PetHed';
import { Dais, PetFigure } from '#prefab/m/pet/com/parts';
import { ShownPiece } from '#prefab/m/pet/com/shownPiece';
import { PetHed } from '#s/com/pet/v/PetHed';
import { PetOthP } from '#s/m/player/info/v/pets/PetOthP';

export default view(PetOthP, (self) => (
  <BigPage name="PetOthP" grows="picture" most={260} gap={8}>
    <Picture src="i/m/pet/meadow" height={520}>
      <node name="pet" node={self.ofPet[0]}>
        <Dais x={26} y={-130}>
          <PetFigure ref={self.PetAnim} scale={1.15} />
        </Dais>
      </node>
      <Plate solid name="nameplate" node={self.ofPet[1]} size={[300, 48]} pin={{ top: 16 }}>
        <node name="nameBox" x={-54}>
          <Text name="name" ref={self.LabelName} role="name" fontSize={28} />
        </node>
        <Text name="level" ref={self.PetLv} role="light" x={80} />
      </Plate>
      <Power ref={self.ZLnd} node={self.ofPet[2]} pin={{ bottom: 8 }} />
      <Plate solid node={self.noPet[0]} size={[320, 56]}>
        <Text role="light" fontSize={24} text="暂无出战宠物" />
      </Plate>
      <Column name="positions" width={110} gap={4} x={-256} y={20}>
        {[0, 1, 2].map((at) =>
          tappable(
            <node name={`petZ${at + 1}`} node={self.petZ[at]} size={[110, 122]}>
              {place(PetHead, { y: 4, with: [use(PetHed, { ref: self.heads[at] })] })}
              <Plate solid size={[84, 26]} y={-44}>
                <Text role="light" fontSize={18} text={`${at + 1}号位`} />
              </Plate>
            </node>,
          ),
        )}
      </Column>
      <Column name="ways" width={120} gap={16} x={252} y={20}>
        <Btn name="Bt_Shou" text="兽灵" tone="jade" form="s" onTap={self.askSpirit} />
        <Btn name="Bt_TuT" text="图腾" tone="jade" form="s" onTap={self.askTotems} />
        <Btn name="Btn_ZS" node={self.Btn_ZS} text="展示" form="s" onTap={self.showInChat} />
      </Column>
    </Picture>
    <Column name="details" node={self.ofPet[3]} width={BIG.width} gap={6}>
      <Heading text="技能" />
      <Card deep size={[BIG.width, 256]}>
        <Scroll grid ref={self.SV} content={self.Cnt} size={[540, 244]} gap={6}>
          <SkillSlot named width={124} />
        </Scroll>
        <ArrowBtn to="down" name="Bt_Jt" node={self.Bt_Jt} onTap={self.moreSkills} x={292} y={-90} />
      </Card>
      <Heading text="装备" />
      <Row name="EquipLayout" node={self.EquipLayout} gap={20} height={122}>
        {[0, 1, 2, 3].map((at) => (
          <ShownPiece name={`part${at + 1}`} cell={self.cells[at]} />
        ))}
      </Row>
    </Column>
  </BigPage>
));
