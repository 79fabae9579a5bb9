import { ArrowBtn, BigPage, Card, Picture, Plate, Row, Tabs, Text, view } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import { SkillSlot } from '#prefab/com/pet/skills';
import { Power } from '#prefab/com/widgets';
import { PCard } from '#s/m/pet/v/codex/PCard';
import { Dais, Entrance } from './parts';

const RARITIES = ['全部', '普通', '精英', '史诗', '传说', '神话'];

export default view(PCard, (self) => (
  <BigPage name="PCard" grows="picker" gap={10}>
    <Picture src="i/m/pet/gallery" height={440}>
      <Dais y={-112}>
        <node name="forms" node={self.Anim} />
      </Dais>
      <Power ref={self.ZlS} y={180} />
      <Entrance name="attributes" icon="btn_attrs" onTap={self.showAttributes} x={-274} y={166} />
      <Entrance name="evolve" icon="btn_evolve" node={self.btn_dsgl} onTap={self.evolve} x={274} y={166} />
      <ArrowBtn to="left" name="turnLeft" onTap={self.turnLeft} x={-270} y={-120} />
      <ArrowBtn to="right" name="turnRight" onTap={self.turnRight} x={270} y={-120} />
      <Plate solid size={[340, 46]} y={-183}>
        <sprite name="rarity" ref={self.PetXXD} x={-126} />
        <node name="nameBox">
          <Text name="name" ref={self.LabName} role="name" fontSize={25} />
        </node>
        <sprite name="type" ref={self.PetTypr} x={126} />
      </Plate>
    </Picture>
    <Card size={[652, 108]}>
      <Text role="heading" text="天赋技能" x={-250} />
      <Row name="baseSkills" node={self.SKiCnt} gap={4} anchor={[0, 0.5]} x={-180}>
        <SkillSlot />
      </Row>
      <Text role="heading" text="成长上限" x={250} y={18} />
      <Text name="growth" ref={self.PetGrow} role="number" fontSize={25} x={250} y={-20} />
    </Card>
    <Tabs
      name="rarities"
      texts={RARITIES}
      tabWidth={104}
      gap={5}
      refs={RARITIES.map((_, at) => self.Bt_SRs[at])}
      onChange={self.onRarity}
    />
    <Picker ref={self.picker} size={[652, 356]} pageStep={12} />
  </BigPage>
));
