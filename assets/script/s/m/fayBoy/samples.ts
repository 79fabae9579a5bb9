import { RoleM } from '#m/mgr/RoleM';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { FuncType } from '#s/m/grade/FuncType';
import { FayBoyM } from './FayBoyM';
import { BOY, DRUG_CLASS, FayBoyTab, LockUnit, SkillCellKind } from './ids';
import { openSkins } from './opening';
import { potentialRows } from './skills';
import { FByAPy } from './v/com/FByAPy';
import { FyBSTp } from './v/com/FyBSTp';
import { FySkTp } from './v/com/FySkTp';
import { FayBoy } from './v/FayBoy';
import { FyByPU } from './v/potential/FyByPU';

const query = { veteran: 1, kids: 1 };
const SKIN = 1_400_111;
const TRUE_FIRE = 110_208;
const TOY = 110_236;

const tab = (which: FayBoyTab) => ({ query, open: () => FayBoy.Show(which) });
const potential = () => RoleM.I.gUserSkinExtD(SKIN, FuncType.FairyBoy);

export default {
  FayBoyLocked: { query: { veteran: 1 }, open: () => FayBoy.Show() },
  FayBoy: tab(FayBoyTab.level),
  FayBoyStage: tab(FayBoyTab.stage),
  FyByMd: tab(FayBoyTab.drugs),
  FyByTy: tab(FayBoyTab.toys),
  FyBPtn: tab(FayBoyTab.potential),
  FyBySn: { query, open: () => openSkins(BOY) },
  ToyDtl: { query, open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/fayBoy/ToyDtl' }, TOY) },
  FByAPy: { query, open: () => FByAPy.Show(FayBoyM.I.DrugAllAttr(DRUG_CLASS)) },
  FyBSTp: {
    query,
    open: () => FyBSTp.Show(FayBoyM.I.gSkillBySkin(1_400_101)[0], SkillCellKind.mainSkill, LockUnit.stage, potential()),
  },
  FySkTp: { query, open: () => FySkTp.Show(TRUE_FIRE, potential()) },
  FyByPU: { query, open: () => FyByPU.Show(potentialRows(SKIN)[0], potentialRows(SKIN)[1], SKIN) },
} satisfies Samples;
