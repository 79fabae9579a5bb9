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

/** Outside its hours the arena neither plays nor sells matches. */
export function isOn(closedText: string): boolean {
  if (!hasFamily()) return false;
  if (FamCptM.I.famState > 0) return true;
  MsgToast.Show(closedText);
  return false;
}

export function isReady(closedText: string, onNoTeam?: () => void): boolean {
  if (!isOn(closedText)) return false;
  const hindrances: [boolean, string, (() => void)?][] = [
    [!FamCptM.I.gisMatch(), '请先组建您的队伍', onNoTeam],
    [RoleM.I.d.FamilyJJC_TimesLeft <= 0, '挑战次数不足'],
  ];
  const [, text, help] = hindrances.find(([applies]) => applies) ?? [];
  if (text) MsgToast.Show(text);
  help?.();
  return !text && !isKeptByFight();
}
