import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId, type EventId } from '#m/net/EId';
import { godRuneBadges } from '#s/m/redDot/godRuneBadges';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { EqDevM } from './EqDevM';
import { GodReM } from './GodReM';
import { ForgeBadge } from './ids';
import { countTo, FORGE_TABS, ForgeTab, GEM_TYPES, GOD_RUNES, PARTS, RUNES, TOP_GEM_LEVEL } from './kinds';

const LEVELS_PER_SYSTEM = 50;

export const tabBadge = (tab: ForgeTab) => ForgeBadge.Forge_Tab + tab;
export const gemTypeBadge = (type: number) => ForgeBadge.Forge_GemType + GEM_TYPES.indexOf(type);
/** Of combining the gems of that level. */
export const gemBadge = (type: number, level: number) =>
  RId.Bag_Stone_SmallBtnSmt1 + 1000 * GEM_TYPES.indexOf(type) + level - 1;
export const runesBadge = () => RId.GodRne_Tab + RUNES;
export const runeBadge = (index: number) => RId.GodRne_Tab + 100 * RUNES + (GOD_RUNES % 100) * 20 + index + 1;

/** Level 0 stands for the whole system. */
export function buildBadge(sys: number, level = 0): number {
  const place = Object.keys(Config.I.Cfg_EquipBuild_Ye1).indexOf(String(sys));
  return ForgeBadge.Forge_Build + LEVELS_PER_SYSTEM * place + level;
}

/** The events after which anything that the forge shows may be different. Nobody reads their payloads. */
export const forgeChanges = () =>
  [
    EId.On_Bag_Item_Change,
    EId.On_RoleAttr_Change,
    EId.On_EqpDevChanged,
    EId.On_EqpJlBack,
    EId.On_EqpDujinBack,
    EId.On_EqpShenDuanInfo,
  ] as EventId<[]>[];

export function forgeBadges(): Badge[] {
  const forge = EqDevM.I;
  const on = forgeChanges();
  const anyPart = (test: (part: number) => boolean) => () => PARTS.some(test);
  /** The other tabs follow their children. */
  const tests: Partial<Record<ForgeTab, () => boolean>> = {
    [ForgeTab.strengthen]: anyPart((part) => forge.strength.canStrengthen(part)),
    [ForgeTab.wash]: () => forge.wash.rRfn(),
    [ForgeTab.inlay]: anyPart((part) => forge.gems.canInlay(part)),
    [ForgeTab.soul]: anyPart((part) => forge.souls.castableSouls(part).length > 0),
    [ForgeTab.gilding]: anyPart((part) => forge.gild.canGild(part)),
    [ForgeTab.divine]: anyPart((part) => forge.divine.gSDLvRed(part) || forge.divine.gSDGradeRed(part)),
  };
  const tabs = FORGE_TABS.map(({ fn }, tab: ForgeTab) => ({
    id: tabBadge(tab),
    parent: RId.Equip_Forge_Btn,
    when: () => OpenLmtM.CalcLimit(fn, false) && (tests[tab]?.() ?? true),
  }));
  const starUps = Object.keys(Config.I.Cfg_EquipRise_Data).map((key) => ({
    id: ForgeBadge.Forge_StarUp + Number(key),
    parent: tabBadge(ForgeTab.starUp),
    when: () => forge.rise.gRList().includes(Number(key)) && forge.rise.getCanUpR(Number(key)),
  }));
  const gems = GEM_TYPES.flatMap((type) => [
    { id: gemTypeBadge(type), parent: tabBadge(ForgeTab.gems) },
    ...countTo(TOP_GEM_LEVEL - 1).map((level) => ({
      id: gemBadge(type, level),
      parent: gemTypeBadge(type),
      when: () => forge.gems.gemCombines(type, level) > 0,
    })),
  ]);
  const builds = rowsOf(Config.I.Cfg_EquipBuild_Ye1).flatMap(({ EquipSys: sys }) => [
    { id: buildBadge(sys), parent: tabBadge(ForgeTab.build), when: () => OpenLmtM.isOpen(sys) },
    ...rowsOf(Config.I.Cfg_EquipBuild_Ye2[sys]).map(({ EquipLevel }) => ({
      id: buildBadge(sys, EquipLevel),
      parent: buildBadge(sys),
      when: () => forge.build.canBuild1(sys, EquipLevel),
    })),
  ]);
  const refining = [
    // Lit until the page has been seen.
    { id: RId.Equip_LQ_Tab, parent: tabBadge(ForgeTab.refine), when: () => true },
    { id: runesBadge(), parent: tabBadge(ForgeTab.refine) },
    ...godRuneBadges([{ Type: GOD_RUNES, P: RUNES, GN: 0, ItemId: 0, hadChild: true }], GodReM.I),
  ];
  return [...tabs, ...starUps, ...gems, ...builds, ...refining].map((badge) => ({ on, ...badge }));
}
