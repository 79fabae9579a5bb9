import type { Row } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { gtVpNl } from '#m/uts/gameTexts';
import { getR } from '#m/uts/packedNumbers';
import { SoloKind } from './ids';

const NEEDS_MONTH_CARD = 1;

/** What a role lacks for a personal or VIP boss; empty when nothing. */
export function soloLock(row: Row<'Cfg_Boss_Vip_Data'>, kind: SoloKind, role: Readonly<RoleAttrs>, now: number) {
  const { N, L } = gtVpNl(row.NeedVipLevel);
  if (getR(role.Level) < row.NeedLevel) return `${row.NeedLevel}转开启`;
  if (kind === SoloKind.vip && role.VipLevel < row.NeedVipLevel) return `${N}${L}开启`;
  if (row.ExtCond === NEEDS_MONTH_CARD) return role.MonthCard > now ? '' : '月卡专属';
  return row.ExtCond && !role.LifeCard ? '主角光环专属' : '';
}
