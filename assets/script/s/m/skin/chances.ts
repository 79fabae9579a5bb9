/** What a skin or a suit has waiting for the player: the rules of their badges. */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { FuncType } from '#s/m/grade/FuncType';
import { gMaxStr, skinList } from '#s/m/grade/gradeSkins';
import { EXTENSION_KINDS } from './extensionKinds';
import { gComStaChaMax } from './extensions';
import { BonusState, ExtState } from './kinds';
import { isHeld, type SInfo } from './SInfo';
import type { SkinSuitInfo } from './SkinSuitInfo';

export const typeOfSkin = ({ id }: Pick<SInfo, 'id'>) => Config.I.Cfg_Skin_Data[id]?.Type ?? 0;

/** It can be activated, or gain a star. */
export const canGrow = ({ cAct, act, isMax, i }: SInfo) => cAct || (act && !isMax && isHeld(i));

/** A skin of a line or a partner, whose extension may hold its stars back. */
export function skinHasWork(skin: SInfo): boolean {
  if (!skin.cGoldUp) return canGrow(skin);
  const type = typeOfSkin(skin);
  const isOpen = OpenLmtM.CalcLimit(EXTENSION_KINDS[type]?.functionId ?? 0, false);
  if (!isOpen && skin.s >= gComStaChaMax(skin.id, type).fLmiStar) return false;
  return skin.GoldUpCfg.state ? !skin.goldCInfo?.Status : canGrow(skin);
}

export function hasSkinWork(type: number, belong?: number): boolean {
  return skinList(type, { belong }).some(skinHasWork);
}

/** The same on the page that speaks of gold change. */
export function goldSkinHasWork({ id, act, cAct, i, s, cGoldUp, GoldUpCfg: { state }, goldCInfo }: SInfo): boolean {
  if (!act) return cAct;
  const isOpen = OpenLmtM.CalcLimit(FuncType.GoldChange, false);
  const isWaiting = Boolean(cGoldUp) && state === ExtState.Ready;
  if (!isHeld(i)) return isOpen && isWaiting && !goldCInfo?.Status;
  if (s >= gMaxStr()) return false;
  if (!cGoldUp) return true;
  const { fMarStar, maxStar } = gComStaChaMax(id, typeOfSkin({ id }));
  const isHeldBack = (!isOpen && s === fMarStar) || (isWaiting && goldCInfo?.Status);
  return !isHeldBack && state !== ExtState.Top && s < maxStar;
}

export function hasBonusToActivate({ unlock2, unlock3, unlock4 }: SkinSuitInfo): boolean {
  return [unlock2, unlock3, unlock4].includes(BonusState.CanActivate);
}
