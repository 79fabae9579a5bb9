/** The badges of the fairy boys, up to their button in the more panel. */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { CardClass } from '#s/m/hdBook/ids';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { hasSkinWork } from '#s/m/skin/chances';
import { SkinFn } from '#s/m/skin/ids';
import { SkinM } from '#s/m/skin/SkinM';
import { FayBoyM } from './FayBoyM';
import { DRUG_CLASS, FayBoyFn, Sex } from './ids';

export function badgesOf(sex: Sex) {
  return sex === Sex.boy
    ? { activate: RId.Xt_Act_boy, level: RId.Xt_Level_One_boy, stage: RId.Xt_Gd_key_boy, skins: RId.Xt_Skill_Boy }
    : { activate: RId.Xt_Act_Girl, level: RId.Xt_Level_One_Girl, stage: RId.Xt_Gd_key_Girl, skins: RId.Xt_Skill_Girl };
}

function canLevel(id: number): boolean {
  const model = FayBoyM.I;
  const hasItem = [0, 1, 2].some((slot) => held(model.gPLvIm(id, slot)) > 0);
  return hasItem && !model.isLvMan(id) && !model.isCanLv(id).b;
}

function canStage(id: number): boolean {
  const model = FayBoyM.I;
  const cost = model.gGdPartnerD(id);
  return !model.isGdMan(id) && !model.isCanGd(id).b && canPay(cost);
}

const canRaisePotential = () =>
  SkinM.I.skinExtRedList(SkinM.I.gGoldSkinLiByType(FuncType.FairyBoy), FuncType.FairyBoy).includes(1);

export function fayBoyBadges(): Badge[] {
  const model = FayBoyM.I;
  const opened = (functionId: number) => () => OpenLmtM.isOpen(functionId);
  const always = [EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_GetPartner];
  const ofSkins = [...always, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp, EId.On_SkinExtChange];
  const ofEach = [Sex.boy, Sex.girl].flatMap((sex): Badge[] => {
    const ids = badgesOf(sex);
    const id = () => model.getMorenPartner(sex);
    const ifOwned = (rule: (id: number) => boolean) => () => model.owned(id()) && rule(id());
    const on = [...always, EId.On_FayBoyUP];
    return [
      { id: ids.activate, parent: RId.Xt_LevelUP, on, when: () => id() && !model.owned(id()) && !model.obstacle(id()) },
      { id: ids.level, parent: RId.Xt_LevelUP, on, when: ifOwned(canLevel) },
      { id: ids.stage, parent: RId.Xt_GradeUP, on, when: ifOwned(canStage) },
      {
        id: ids.skins,
        parent: RId.Xt_Skill_Btn,
        on: ofSkins,
        when: ifOwned((id) => hasSkinWork(FuncType.FairyBoy, id)),
      },
    ];
  });
  const tab = (id: RId, functionId: number, rule: () => boolean, on: string[]): Badge => ({
    id,
    parent: RId.Xt_Icon,
    when: () => OpenLmtM.isOpen(functionId) && rule(),
    on,
  });
  const canEat = () => model.DrugBaseD(DRUG_CLASS).some((row) => model.canEat(row));
  const canPlay = () => HdBoM.I.gtBookL(CardClass.toys).some((toy) => toy.canStar || toy.canStrengthen);
  return [
    { id: RId.Xt_Icon, when: opened(FayBoyFn.level) },
    { id: RId.Xt_LevelUP, parent: RId.Xt_Icon },
    { id: RId.Xt_GradeUP, parent: RId.Xt_Icon, when: opened(FayBoyFn.stage) },
    { id: RId.Xt_Skill_Btn, parent: RId.Xt_LevelUP, when: opened(FayBoyFn.boySkins) },
    ...ofEach,
    tab(RId.Xt_DrugBase, FayBoyFn.drugs, canEat, [...always, EId.On_DrugBaseGet, EId.On_ToyMaster_Change]),
    tab(RId.Xt_ToyMaster, FayBoyFn.toys, canPlay, [...always, EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength]),
    tab(RId.Xt_SkinExtTab, SkinFn.fairyBoyPotential, canRaisePotential, ofSkins),
  ];
}
