/*
 * Lays out a page for one figure with its name plate, level browser and wearing buttons, above a
 * skill card, slots and an advance panel. The larger blocks Levels, Slots and Advance are
 * components in their own right, and the page component reaches them through refs. Entries at the
 * picture's sides and the two wearing buttons only forward taps to it.
 */
import { art, BigPage, Btn, Card, Picture, Plate, place, Rich, Row, Text, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Advance, Levels, SideEntry, Slots } from '#prefab/m/grade/advance';
import { Mars } from '#s/m/mars/v/page/Mars';
import Skill from './com/MarSkl';

/**
 * Both wearing buttons take this same place, so the component shows one or the other.
 */
const WEARING = { form: 's', x: 252, y: -4 } as const;

/**
 * The ground is pinned to the bottom and the entries to the top, so each group keeps its distance
 * from its edge when the picture grows. In the skill card the name and description have node names
 * but no refs, so renaming skill, skillName or desc would break code that looks them up by name.
 */
export default view(Mars, (self) => (
  <BigPage name="Mars" grows="picture" most={280}>
    <Picture ref={self.backdrop} height={524}>
      <node name="ground" pin={{ bottom: 110 }}>
        <sprite src={art('glow')} size={[460, 420]} color="#ffe2a0" opacity={130} y={140} />
        <sprite src={art('dais')} y={-6} />
        <node name="nde_anim" node={self.nde_anim} y={8} />
        <Plate solid name="namePlate" node={self.namePlate} size={[360, 52]} y={-74}>
          <Row height={52} gap={12}>
            <Text name="level" ref={self.lbl_level} role="count" fontSize={26} />
            <sprite name="sp_name" ref={self.sp_name} />
          </Row>
        </Plate>
        <Levels ref={self.browser} y={-74} />
        <Btn name="btn_eq" node={self.btn_eq} {...WEARING} tone="jade" text="幻化" onTap={self.wear} />
        <Btn name="btn_unEq" node={self.btn_unEq} {...WEARING} tone="paper" text="脱下" onTap={self.takeOff} />
      </node>
      <Power ref={self.nde_fgtV} pin={{ top: 14 }} />
      <node name="entries" pin={{ top: 64 }}>
        <SideEntry name="btnAwd" node={self.btnAwd} icon="award" text="奖励" x={-268} onTap={self.showAwards} />
        <SideEntry
          name="btn_skin"
          node={self.btn_skin}
          icon="skin"
          text="皮肤"
          red={self.redSkin}
          x={-268}
          y={-106}
          onTap={self.showSkins}
        />
        <SideEntry
          name="btn_ref"
          icon="pill"
          text="炼神"
          figure={self.lbl_ref}
          red={self.redRef}
          x={268}
          onTap={self.showPills}
        />
      </node>
    </Picture>
    <Card name="nde_bGS" node={self.nde_bGS} height={126}>
      <Row name="nde_bGSCnt" node={self.nde_bGSCnt} gap={6}>
        <node name="skill" size={[310, 110]}>
          {place(Skill, { x: -106 })}
          <Text name="skillName" role="heading" align="left" x={-52} y={32} />
          <Rich name="desc" fontSize={19} align="left" width={204} anchor={[0, 1]} x={-52} y={14} />
        </node>
      </Row>
    </Card>
    <Slots ref={self.nde_aMon} />
    <Advance ref={self.advance} />
  </BigPage>
));
