import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { CEquipM } from '#s/com/equip/CEquipM';
import { EquipFuncId } from '#s/com/equip/kinds';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import type { S2CGetYanJiaSoldierSoulData } from '#types/proto';
import { CASTING_GRADES, CoreState } from './ids';
import type { MechaOwner, YJCoreInfo } from './records';
import * as rows from './rows';
import * as rules from './rules';

/** The role's mecha: one door to its tables, and to the rules applied to the role's own records. */
export class YanJM extends ModBse {
  static get I(): YanJM {
    return single(YanJM);
  }

  /** The chosen suit's type and core's id, 0 for the first in the list; the chosen slot from 0. */
  curSuit_sel = 0;
  curCore_sel = 0;
  curEquit_sel = 0;
  BHGetData: S2CGetYanJiaSoldierSoulData | null = null;
  readonly skinExtLabList = CASTING_GRADES;

  readonly owner: MechaOwner = {
    mechaId: () => RoleM.I.d.Show_YanJiaId,
    record: () => CEquipM.I.gEquip(EquipFuncId.YJXT),
    worn: (slot) => BagM.I.getItemDataByEquiped(FuncType.YanJa, slot),
    spare: (slot) => BagM.I.getItemDataByUnequiped(FuncType.YanJa, slot),
    count: (itemId) => BagM.I.getNumByIId(itemId),
    casting: () => RoleM.I.gUserSkinExtD(RoleM.I.d.Show_YanJia_Skin, FuncType.YanJa),
    soldierSouls: () => this.BHGetData,
  };

  readonly gYJEquip = rows.gYJEquip;
  readonly gYJEquipId = rows.gYJEquipId;
  readonly gYJSuitInfo = rows.gYJSuitInfo;
  readonly gSuitId = rows.gSuitId;
  readonly gSuitPUpLev = rows.gSuitPUpLev;
  readonly gSuitPDaZ = rows.gSuitPDaZ;
  readonly gYJSuitAttr = rows.gYJSuitAttr;
  readonly gYJCoreAttr = rows.gYJCoreAttr;
  readonly gYJCoreLevInfo = rows.gYJCoreLevInfo;
  readonly gYJCoreStarInfo = rows.gYJCoreStarInfo;
  readonly gYJCoreSkillInfo = rows.gYJCoreSkillInfo;
  readonly gBHSkillUp = rows.gBHSkillUp;
  readonly gBHSkillId = rows.gBHSkillId;

  readonly canPay = rules.canPay.bind(null, this.owner);
  readonly gOnEquip = rules.gOnEquip.bind(null, this.owner);
  readonly gSuitInfo = rules.gSuitInfo.bind(null, this.owner);
  readonly gPartAllEquip = rules.gPartAllEquip.bind(null, this.owner);
  readonly sortCoreList = rules.sortCoreList.bind(null, this.owner);
  readonly gYJAttr = rules.gYJAttr.bind(null, this.owner);
  readonly gSuitRed = rules.gSuitRed.bind(null, this.owner);
  readonly gActiveSkill = rules.gActiveSkill.bind(null, this.owner);
  readonly gSknExtSkill = rules.gSknExtSkill.bind(null, this.owner);
  readonly gBHAnyData = rules.gBHAnyData.bind(null, this.owner);
  readonly gMinId = rules.gMinId.bind(null, this.owner);
  readonly suitSkill = rules.suitSkill.bind(null, this.owner);
  readonly shownMecha = rules.shownMecha.bind(null, this.owner);

  gYJActState(): boolean {
    return this.owner.mechaId() > 0;
  }

  gMinQuality(): number {
    return this.shownMecha()?.Quality ?? 1;
  }

  canActivate(): boolean {
    return !this.gYJActState() && this.gOnEquip().every(Boolean);
  }

  /** An empty slot for which a piece is held. */
  gPartRedS(slot: number): boolean {
    return !this.owner.worn(slot) && this.owner.spare(slot).length > 0;
  }

  /** A core is owned, and the active mecha wears none. */
  gHaveCoreAct(): boolean {
    const cores = this.owner.record()?.CoreList ?? [];
    return this.gYJActState() && cores.length > 0 && !rules.wornCore(this.owner);
  }

  canRaiseCore({ core_sev: core }: YJCoreInfo, step: 'Lev' | 'Star'): boolean {
    const next = core && (step === 'Lev' ? rows.gYJCoreLevInfo : rows.gYJCoreStarInfo)(core.Id, core[step] + 1);
    return !!next && this.canPay(next.CostItem);
  }

  hasCoreWork(core: YJCoreInfo): boolean {
    return core.state === CoreState.unlockable || this.canRaiseCore(core, 'Lev') || this.canRaiseCore(core, 'Star');
  }

  /** Every soldier soul has reached the level that the skill's next level asks for. */
  canRaiseSoulSkill(): boolean {
    const { infoArr } = this.gBHAnyData();
    return infoArr.length > 0 && infoArr.every(({ skillUp }) => skillUp);
  }
}
