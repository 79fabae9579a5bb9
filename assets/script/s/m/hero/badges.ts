import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { FuncType } from '#s/m/grade/FuncType';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import * as can from './chances';
import { HeroM } from './HeroM';
import { HERO_PARTS, HeroBadge, HeroControl, HeroTab, heroBadge } from './ids';
import { passivesOf } from './rules';

const SKIN_EVENTS = [EId.On_SkinExtChange, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp];

const tabBadge = (tab: HeroTab) => HeroBadge.Hero_Tab + tab;

function rule(id: number, parent: number, holds: () => boolean, ...events: string[]): Badge {
  const on = [EId.On_Hero_Data, EId.On_Bag_Item_Change, EId.On_Role_LevelUp, ...events];
  return { id, parent, on, when: () => OpenLmtM.isOpen(FuncType.Hero) && holds() };
}

function badgesOf(heroId: number): Badge[] {
  const bondId = HeroM.I.gBond(heroId)?.BondId ?? 0;
  const onPage = (control: number, holds: () => boolean, ...events: string[]) =>
    rule(heroBadge(heroId, control), tabBadge(HeroTab.hero), holds, ...events);
  const ofPart = (part: number) =>
    rule(heroBadge(heroId, part), tabBadge(HeroTab.equipment), () => can.canWorkOnPart(heroId, part), EId.On_EquipInfo);
  return [
    ...HERO_PARTS.map(ofPart),
    onPage(HeroControl.skin, () => can.canDress(heroId), ...SKIN_EVENTS),
    onPage(HeroControl.groupSkill, () => can.canRaiseGroup(bondId), EId.On_Hero_Bond_Data),
    onPage(HeroControl.array, () => can.canRaiseArray(bondId) || can.canRaiseSpecial(bondId), EId.On_Hero_Bond_Data),
    // The server lights it for an achievement that has not been seen.
    { id: heroBadge(heroId, HeroControl.bond), parent: tabBadge(HeroTab.hero) },
    onPage(HeroControl.activate, () => can.canActivate(heroId)),
    ...passivesOf(Config.I, heroId).map((slot) => onPage(HeroControl.skill + slot.Part, () => can.canLearn(slot))),
  ];
}

export function heroBadges(): Badge[] {
  const ids = rowsOf(Config.I.Cfg_Hero).map(({ Id }) => Id);
  const anyWork = (tab: HeroTab) => () => ids.some((id) => can.hasWork(tab, id));
  return [
    ...[HeroTab.hero, HeroTab.saint, HeroTab.equipment].map((tab) => ({ id: tabBadge(tab), parent: RId.Hero_Start })),
    ...[HeroTab.level, HeroTab.grade, HeroTab.star].map((tab) => rule(tabBadge(tab), RId.Hero_Start, anyWork(tab))),
    rule(RId.Hero_SaintPan, tabBadge(HeroTab.saint), anyWork(HeroTab.saint), ...SKIN_EVENTS),
    { id: RId.Hero_SaintShenQi, parent: tabBadge(HeroTab.hero) },
    rule(HeroBadge.Hero_GodSkill, RId.Hero_SaintShenQi, can.canChooseGodSkill, EId.On_RoleAttr_Change, ...SKIN_EVENTS),
    // The server lights it for a weapon that has not been seen.
    { id: RId.Hero_SaintShenQi2, parent: RId.Hero_SaintShenQi },
    ...ids.flatMap(badgesOf),
  ];
}
