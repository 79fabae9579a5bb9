import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import { RoleFn, RoleTab } from '#s/m/role/ids';
import type { Feature } from '#s/reg/Feature';
import { SkBodM } from './body/SkBodM';
import { SkBodN } from './body/SkBodN';
import { canRaise } from './costs';
import { SkillFn } from './ids';
import { MagicM } from './magic/MagicM';
import { MagicN } from './magic/MagicN';
import { SkillM } from './SkillM';
import { SkillN } from './SkillN';
import { TaletM } from './talent/TaletM';
import { TaletN } from './talent/TaletN';

const showPage = (page: SkillFn) => () => Views.RoleUI.Show(RoleTab.skills, page - SkillFn.skills);

function badge(id: RId, page: SkillFn, change: string, hasWork: () => boolean) {
  const on = [change, EId.On_RoleAttr_Change, EId.On_Bag_Item_Change];
  return { id, parent: RId.Role_Skill, on, when: () => OpenLmtM.isOpen(page) && hasWork() };
}

/** Skills, magic, talents and body. */
export default {
  packets: () => [SkillN.I, MagicN.I, TaletN.I, SkBodN.I],
  badges: () => [
    badge(RId.Role_SkBtn, SkillFn.skills, EId.On_Role_Skill_Change, () => SkillM.I.gUSkl().some(canRaise)),
    badge(RId.Role_XianBtn, SkillFn.magic, EId.On_GodSkill_Change, () => MagicM.I.canActivateAny()),
    badge(RId.Role_TalenBtn, SkillFn.talents, EId.On_Role_Talent_Change, () =>
      TaletM.I.talents.some(({ Bred }) => Bred),
    ),
    badge(RId.Role_LtBtn, SkillFn.body, EId.On_Role_Body_Change, () =>
      SkBodM.I.parts.some((part) => SkBodM.I.canRaise(part)),
    ),
  ],
  routes: {
    [RoleFn.skills]: showPage(SkillFn.skills),
    [SkillFn.skills]: showPage(SkillFn.skills),
    [SkillFn.magic]: showPage(SkillFn.magic),
    [SkillFn.talents]: showPage(SkillFn.talents),
    [SkillFn.body]: showPage(SkillFn.body),
  },
} satisfies Feature;
