import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { SectFn } from '../../ids';
import { FamCptM } from '../FamCptM';

/** Without one, the player is told and led to the families. */
export function hasFamily(): boolean {
  if (RoleM.I.d.FamilyId) return true;
  MsgToast.Show('请先加入家族');
  Link.I.To(SectFn.family);
  return false;
}

type Hindrance = readonly [applies: boolean, text: string, help?: () => void];

export const noTeam = (help?: () => void): Hindrance => [!FamCptM.I.gisMatch(), '请先组建您的队伍', help];
export const noTimes = (): Hindrance => [RoleM.I.d.FamilyJJC_TimesLeft <= 0, '挑战次数不足'];
export const isClosed = (text: string): Hindrance => [FamCptM.I.famState <= 0, text];

/** Tells the first that applies, or else of a running fight. */
export function isReady(hindrances: readonly Hindrance[]): boolean {
  const [, text, help] = hindrances.find(([applies]) => applies) ?? [];
  if (text) MsgToast.Show(text);
  help?.();
  return !text && !isKeptByFight();
}
