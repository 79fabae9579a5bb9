/** The head and the figure of the companion that an entry shows. */
import type { Node } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config, type Keyed } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { SHSJT_TYPE } from '../ids';
import type { Entry } from '../SHSJTM';

const skinFigure = (id = 0) => Config.I.Cfg_Skin_Data[id]?.AnimId;

const UNITS: Keyed<[kind: UNIT_TYPE, line: FuncType, figure: (id: number) => number | string | undefined]> = {
  [SHSJT_TYPE.Pet]: [UNIT_TYPE.Pet, FuncType.Pet, (id) => Config.I.GetPetInfoById(id)?.AnimId],
  [SHSJT_TYPE.Fairy]: [UNIT_TYPE.PetA, FuncType.Fairy, (id) => Config.I.GetPetAInfoById(id)?.AnimId],
  [SHSJT_TYPE.WarriorSkin]: [UNIT_TYPE.Warrior, FuncType.Warrior, skinFigure],
  [SHSJT_TYPE.Hero]: [UNIT_TYPE.Hero, FuncType.HeroSknExt, (id) => Config.I.Cfg_Hero[id]?.AnimId],
  [SHSJT_TYPE.FairyBoy]: [
    UNIT_TYPE.SoulBoy,
    FuncType.FairyBoy,
    (id) => skinFigure(Config.I.Cfg_Partner_Data[id]?.SkinId),
  ],
  [SHSJT_TYPE.Dragon]: [UNIT_TYPE.Dragon, FuncType.DrgTrain, skinFigure],
  [SHSJT_TYPE.Beast]: [UNIT_TYPE.Alien, FuncType.YIShow, (id) => numbersOf(Config.I.Cfg_Alien[id]?.AnimId)[0]],
};

/** Without its quality frame. */
export function showBatUnitHead({ Type, PartnerId }: Entry, holder: Node, then?: (head: BatUnitHead) => void): void {
  const showCb = (head: BatUnitHead) => {
    head.qua.enabled = false;
    then?.(head);
  };
  BatUnitHead.show(holder, UNITS[Type]?.[0], PartnerId, '', 0, 0, 0, 0, { showCb });
}

export function showUnitFigure({ Type, PartnerId }: Entry, holder: Node): void {
  const [, line, figureOf] = UNITS[Type] ?? [];
  const figure = figureOf?.(PartnerId);
  if (line && figure) showSkinFigure(holder, line, { id: 0, aId: gtSkId(figure), goldCInfo: undefined });
}
