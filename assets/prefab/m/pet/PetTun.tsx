import type { Settings } from '#engine/markup';
import { BigPage, Btn, COLOR, Gap, Picture, Plate, Rich, Row, Text, tappable, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Picker } from '#prefab/com/pet/picker';
import { Help, Power } from '#prefab/com/widgets';
import { RULES } from '#s/m/pet/kinds';
import { PetTun } from '#s/m/pet/v/devour/PetTun';
import { SubPet } from '#s/m/pet/v/devour/SubPet';
import { QualityFilter } from './com/figures';
import { Dais, EmptyHead, Entrance, PetFigure, PetHead } from './com/parts';

const MOST_SECONDARIES = 4;

function Slot({ ref, name }: Pick<Settings<SubPet>, 'ref'> & { name: string }) {
  return view(
    SubPet,
    (self) => (
      <node name={name} size={[124, 146]}>
        {tappable(<EmptyHead node={self.add} text="选择副宠" />, { onTap: self.choose })}
        <PetHead ref={self.head} />
      </node>
    ),
    { ref },
  );
}

export default view(PetTun, (self) => (
  <BigPage name="PetTun" grows="picker" gap={8}>
    <Picture src="i/m/pet/maw" height={364}>
      <Dais y={-92}>
        <PetFigure ref={self.figure} />
      </Dais>
      <Power ref={self.nodFgt} y={150} />
      <Help msgId={RULES.devour} x={284} y={150} />
      <Entrance name="pill" icon="btn_pill" node={self.Bt_SDBtn} onTap={self.usePill} x={-274} y={136}>
        <node name="glow" node={self.glows[0]} />
      </Entrance>
      <node name="InfoNd" node={self.InfoNd} y={40}>
        <Text role="title" fontSize={50} text="吞噬同品　提升品质" y={24} />
        <Text role="light" color={COLOR.gold} fontSize={23} text="品质越高，基础属性与资质上限越高" y={-32} />
      </node>
      <Plate solid size={[280, 40]} y={-150}>
        <Rich name="Tipes" ref={self.Tipes} role="light" />
      </Plate>
    </Picture>
    <Row name="PetCnt" gap={4} height={146}>
      <PetHead name="PetMain" ref={self.PetMain} />
      <Text name="noMain" node={self.noMain} role="heading" text="主宠吞噬同品质的副宠后，品质提升一级" />
      {Array.from({ length: MOST_SECONDARIES }, (_, at) => (
        <Slot name={`PetSub${at}`} ref={self.slots[at]} />
      ))}
    </Row>
    <QualityFilter ref={self.qualities} />
    <Picker ref={self.picker} size={[652, 316]} />
    <Gap size={8} />
    <Row name="foot" gap={10} height={76}>
      <Cost ref={self.cost} text="" />
      <Btn name="devour" node={self.BT_TS} text="吞噬" form="l" onTap={self.devour}>
        <node name="glow" node={self.glows[1]} />
      </Btn>
      <Btn name="autoSelect" node={self.Bt_OneKSel} text="一键选择" form="l" onTap={self.autoSelect}>
        <node name="glow" node={self.glows[2]} />
      </Btn>
      <Btn name="devourAll" node={self.Bt_OneKT} text="一键吞噬" form="l" onTap={self.devourAll}>
        <node name="glow" node={self.glows[3]} />
      </Btn>
    </Row>
  </BigPage>
));
