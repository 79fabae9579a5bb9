/*
 * Lays out the main page of `Ghost`: the stage with the equipment, a row of skills, six entries to
 * the pages for growth, and a foot for activating, wearing equipment and going to battle. The
 * markup hands its nodes to `self`, which fills them and answers the taps.
 */
import type { NodeProps } from '#engine/markup';
import { BigPage, Btn, Card, COLOR, RoundBtn, Row, type Tappable, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Edge } from '#prefab/com/skinParts';
import { Ghost } from '#s/m/role/ghost/v/Ghost';
import { Header } from './ghostHeader';

/**
 * Height of the stage, shared by the header and the edge inside it. The help button at y 222 is
 * near the top edge at 265, so a lower stage needs a smaller offset.
 */
const STAGE = 530;

/**
 * An entry with a picture over its caption. `name` is also the picture's file name, so renaming an
 * entry needs a picture of the new name.
 */
function Entry({ name, text, onTap, node }: NodeProps & Tappable & { text: string }) {
  return tappable(
    <node name={name} node={node} size={[102, 104]}>
      <sprite src={`i/m/role/ghost/${name}`} size={[72, 72]} y={13} />
      <Text role="heading" fontSize={24} text={text} y={-38} />
    </node>,
    { onTap },
  );
}

/**
 * The two helpers' nodes differ in wiring: entries bring their handlers, while the skills are made
 * tappable without one, so their taps must be connected through the nodes.
 */
export default view(Ghost, (self) => {
  // `at` picks the node's place in `self.skinSkills`: 0 for the left skill, 1 for the right.
  const skinSkill = (name: string, at: number) =>
    tappable(
      <node name={name} node={self.skinSkills[at]} size={[110, 108]}>
        <SkillCell side={78} y={14} />
        <Text name="caption" fontSize={18} size={[120, 24]} y={-40} />
      </node>,
    );
  // The skill row takes 618: two skin skills of 110, four cells of 82 and five gaps of 14. The
  // entries take 632 in the same way, so a seventh needs narrower ones. The foot's buttons and the
  // text for being in battle have nodes of their own, so each can be shown or hidden by state.
  return (
    <BigPage name="Ghost" grows="NodeTop/picture" gap={6}>
      <Header ref={self.equipsNode} height={STAGE}>
        <Edge side="top" height={STAGE}>
          <RoundBtn kind="help" name="BtnHelp" onTap={self.showRules} x={176} y={222} />
        </Edge>
      </Header>
      <Card name="skills" height={128}>
        <Row gap={14}>
          {skinSkill('BtnSkillLeft', 0)}
          {[0, 1, 2, 3].map((at) =>
            tappable(<SkillCell name={`skill${at}`} node={self.skillCells[at]} side={82} named />),
          )}
          {skinSkill('BtnSkillRight', 1)}
        </Row>
      </Card>
      <Card deep name="entries" height={112}>
        <Row gap={4}>
          <Entry name="level" text="升级" node={self.nodeLvUp} onTap={self.showLevels} />
          <Entry name="star" text="升星" node={self.nodeUpStar} onTap={self.showStars} />
          <Entry name="weapon" text="灵武" node={self.nodeUpWarpon} onTap={self.showWeapon} />
          <Entry name="pill" text="灵丹" node={self.btnMed} onTap={self.showPills} />
          <Entry name="skin" text="皮肤" node={self.btnSkin} onTap={self.showSkins} />
          <Entry name="transform" text="化神" node={self.nodeHuanShen} onTap={self.showTransform} />
        </Row>
      </Card>
      <Row name="foot" height={84} gap={24}>
        <Btn name="btnActive" node={self.btnActive} form="l" text="激活" onTap={self.activate} />
        <Btn name="oneKey" node={self.oneKey} form="l" tone="jade" text="一键穿戴" onTap={self.wearAll} />
        <Btn name="batStatus" node={self.batStatus} form="l" text="出战" onTap={self.toBattle} />
        <Text
          name="fighting"
          node={self.inBattle}
          role="heading"
          fontSize={34}
          color={COLOR.greenInk}
          text="已出战"
          size={[236, 50]}
        />
      </Row>
    </BigPage>
  );
});
