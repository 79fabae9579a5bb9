/*
 * Lays out the weapon page for `GhtWep`: a header that shows the weapon, a card with the level,
 * attributes and weapon skill, then the cost and the button to raise it. The skins and the skill's
 * details open through handlers of `self`.
 */
import { BigPage, Btn, Card, Heading, Line, Rich, Text, tappable, view } from '#kit';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { Edge, FullMark, StageBtn } from '#prefab/com/skinParts';
import { GhtWep } from '#s/m/role/ghost/v/pages/GhtWep';
import { Header } from './ghostHeader';

/**
 * Shared by the header and its edge; the skin button at y -186 relies on the lower edge at -240.
 */
const STAGE = 480;

/**
 * The attributes hang from their top at y 76 and grow down, with 90 of room before the line at
 * -14. The raise button gets no text here, so its caption must come from code.
 */
export default view(
  GhtWep,
  (self) => (
    <BigPage name="GhtWep" grows="NodeTop/picture" gap={6}>
      <Header ref={self.equipsNode} height={STAGE} showsWeapon>
        <Edge side="bottom" height={STAGE}>
          <StageBtn
            name="weaponSkin"
            node={self.btnSkin}
            src="i/m/role/ghost/skin"
            text="皮肤"
            onTap={self.showSkins}
            x={262}
            y={-186}
          />
        </Edge>
      </Header>
      <Card height={250}>
        <Heading line={160} label={{ ref: self.level }} y={100} />
        <Attrs ref={self.attrs} width={626} anchor={[0.5, 1]} y={76} />
        <Line width={600} y={-14} />
        {tappable(<SkillCell name="weaponSkill" node={self.skill} side={88} x={-256} y={-68} />, {
          onTap: self.showSkill,
        })}
        <Text ref={self.skillName} role="name" align="left" x={-196} y={-46} />
        <Rich ref={self.skillDesc} align="left" fontSize={20} width={490} x={-196} y={-86} />
      </Card>
      <Cost ref={self.cost} />
      <Btn name="raise" node={self.btnUp} form="l" onTap={self.raise} />
      <FullMark node={self.nodeMax} text="已满阶" />
    </BigPage>
  ),
  { defultTitle: '灵武' },
);
