/*
 * Lays out the suit page for WZSuit: a figure between two columns of slots on the stage, and below
 * it the progress, attributes, skill and buttons. The stage is a flat array handed to SuitPage
 * apart from the children.
 */
import { art, Btn, Card, Rich, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { Stand } from '#prefab/com/skinParts';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { WZSuit } from '#s/m/role/WZTZ/v/WZSuit';
import { Track } from '../suitParts';
import { SuitPage } from './stage';

/** Leaves room for the names between the slots. */
const SLOT = 80;

export default view(WZSuit, (self) => {
  // Index 7 is the third slot on the right, at 266 and 222 - 214 = 8. Slots of 80 at steps of 107
  // leave 27 between them. `self.nEquips` goes by index, but the grey icon goes by part number.
  const stage = [
    <Stand y={-160}>
      <node name="figure" node={self.nAvatar} scale={1.2} />
    </Stand>,
    ...EQUIPMENT_PARTS.map((part, at) =>
      tappable(
        <sprite
          name={`slot${part}`}
          node={self.nEquips[at]}
          src={art('cell-0')}
          size={[SLOT, SLOT]}
          x={at < 5 ? -266 : 266}
          y={222 - (at % 5) * 107}
        >
          <sprite src={`i/m/rolBtn/ui_icon_grey_equip_${part}`} opacity={170} />
          <ItemCell side={SLOT} onDark />
        </sprite>,
      ),
    ),
  ];
  // The card's half height is 128, and its contents are stacked by hand within it. The attributes
  // hang from their top edge at 36 and grow downwards; the skill cell begins at -48, so they have
  // 84 before they touch it.
  return (
    <SuitPage self={self} name="WZSuit" onStage={stage}>
      <Card height={256}>
        <Row height={34} y={106}>
          <Text ref={self.tProgName} role="heading" fontSize={26} />
          <Text ref={self.tProg} role="number" fontSize={24} />
        </Row>
        <node y={64}>
          <Track ref={self.nProg} />
        </node>
        <Attrs ref={self.nAttr} width={626} anchor={[0.5, 1]} y={36} />
        {tappable(<SkillCell name="suitSkill" ref={self.iSkill} side={72} x={-266} y={-84} />, {
          onTap: self.showSkill,
        })}
        <Rich ref={self.tSkillDesc} align="left" width={500} x={-216} y={-84} />
      </Card>
      <Row height={78} gap={16}>
        <Btn name="bSrc" node={self.bSrc} tone="paper" width={170} text="获取途径" onTap={self.showSource} />
        <Btn name="bOKEquip" node={self.bOKEquip} form="l" onTap={self.wearAll} />
        <Btn name="bWear" node={self.bWear} tone="jade" width={170} text="幻化" onTap={self.wearLook} />
      </Row>
    </SuitPage>
  );
});
