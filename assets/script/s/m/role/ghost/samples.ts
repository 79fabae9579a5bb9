import type { Samples } from '#m/ui/samples';
import { GradeM } from '#s/m/grade/GradeM';
import { RoleTab } from '../ids';
import { RoleUI } from '../v/window/RoleUI';
import { GhostM } from './GhostM';
import { GhtLv } from './v/pages/GhtLv';
import { GhtUp } from './v/pages/GhtUp';
import { GhtWep } from './v/pages/GhtWep';
import { GhostSkin } from './v/skins/GhostSkin';
import { GhtGod } from './v/skins/GhtGod';
import { GhtSkill } from './v/skins/GhtSkill';
import { GhtWepSkin } from './v/skins/GhtWepSkin';

const query = { veteran: 1, spirit: 1 };

function showSkills(): void {
  const skin = GhostM.I.transformSkin();
  if (skin) GhtSkill.Open(GradeM.I.gGUpDataZV(GhostM.I.currZVNData()), 0, skin);
}

export default {
  Ghost: { query, open: () => RoleUI.Show(RoleTab.companion) },
  GhtLv: { query, open: () => GhtLv.Show() },
  GhtLvCollecting: { query: { veteran: 1 }, open: () => GhtLv.Show() },
  GhtSta: { query, open: () => GhtUp.Show(0) },
  GhtCpd: { query, open: () => GhtUp.Show(1) },
  GhtWep: { query, open: () => GhtWep.Show() },
  GhostSkin: { query, open: () => GhostSkin.Show(0) },
  GhtWepSkin: { query, open: () => GhtWepSkin.Show(0) },
  GhtSkill: { query, open: showSkills },
  GhtGod: { query, open: () => GhtGod.Show() },
} satisfies Samples;
