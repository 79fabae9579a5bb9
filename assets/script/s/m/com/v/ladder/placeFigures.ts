/** How the units of a ladder team stand on the line-up's stage. */
import type { Node } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { gSInfo, shownSkin } from '#s/m/grade/gradeSkins';
import { WarUnitType } from '#s/m/player/info/ids';
import { addFigure, skinFigure } from '#s/m/temPrt/partnerKinds';
import type { TTBattleSet } from '#types/proto';

const { LEFT_UP, RIGHT_UP } = ACTION_DIRECT;
const LARGE_FIGURES = 0.8;
const SAINT_FORM_AT = { x: -50, y: 100 };

function warGod(holder: Node, { IntId }: TTBattleSet): void {
  const skin = gSInfo(IntId, true);
  const mount = addFigure(holder, skinFigure(shownSkin(FuncType.WarriorPet)), LEFT_UP, ACTION_RES_TYPE.HORSE, true);
  const god = addFigure(holder, Number(skin?.aId), LEFT_UP, ACTION_RES_TYPE.PET, Boolean(mount));
  if (skin?.cGoldUp && skin.goldCInfo?.Status) GradUI.setMarssoulAni(god, skin.goldCInfo);
  for (const actor of [mount, god]) actor?.setScale(LARGE_FIGURES);
}

function hero(holder: Node, { Param1, IntId }: TTBattleSet): void {
  const figure = addFigure(holder, skinFigure(Param1) || Config.I.Cfg_Hero[IntId]?.AnimId, LEFT_UP);
  const { heroBondId, heroGrade } = CfgPse.I.gHeroSknExtResId(RoleM.I.d);
  figure?.setHeroSknExt(heroBondId, heroGrade, SAINT_FORM_AT);
}

function kid(holder: Node, { Param1, IntId }: TTBattleSet): void {
  const skinId = Param1 || (Config.I.Cfg_Partner_Data[IntId]?.SkinId ?? 0);
  GradUI.sSkinExtAni(addFigure(holder, skinFigure(skinId), LEFT_UP), skinId, FuncType.FairyBoy);
}

/** By the kind of the place. Pets and dragons are shown by their own. */
export const PLACE_FIGURES: Keyed<(holder: Node, place: TTBattleSet) => void> = {
  [WarUnitType.Fairy](holder, { Param1, IntId }) {
    const row = Config.I.Cfg_PetAMerge_Data[IntId] ?? Config.I.GetPetAInfoById(IntId);
    addFigure(holder, skinFigure(Param1) || row?.AnimId, LEFT_UP);
  },
  [WarUnitType.Mars]: warGod,
  [WarUnitType.FyBoy]: kid,
  [WarUnitType.YanJia](holder, { Param1, IntId }) {
    const figure = skinFigure(Param1) || Number(Config.I.Cfg_YanJia_Data[IntId]?.AnimId);
    addFigure(holder, figure, RIGHT_UP)?.setScale(-LARGE_FIGURES, LARGE_FIGURES);
  },
  [WarUnitType.Rchi]: (holder, { IntId }) =>
    addFigure(holder, numbersOf(Config.I.Cfg_Alien[IntId]?.AnimId)[0], LEFT_UP),
  [WarUnitType.Hero]: hero,
};
