/*
 * Words the unmet conditions of a function in steps. Server days and growth are named together,
 * then the stage, then the VIP level, and a later step is reached only when those before it are
 * met.
 */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { gtVpNl } from '#m/uts/gameTexts';
import { compareRebornBreak } from '#m/uts/packedNumbers';
import { inYellow } from '#m/uts/tints';

/** What a function still asks of the player, as rich text for a dark ground. Empty without a row. */
export function limitMsg(functionId: number, lead = '主角', joint = '且\n'): string {
  const row = Config.I.Cfg_Client_Func_Data[functionId];
  if (!row) return '';
  const role = RoleM.I;
  const days = OpenLmtM.serDayLimit(functionId) ? `开服${inYellow(`${row.LimitDay}天`)}` : '';
  const isUnborn = compareRebornBreak(role.getReborn(), role.getBreak(), row.Reborn, row.Break) < 0;
  const growth =
    (isUnborn ? inYellow(`${row.Reborn}转${row.Break}重`) : '') +
    (role.getLevel() < row.LimitLv ? inYellow(`${row.LimitLv}级`) : '');
  // `lead` stands only before growth, and `joint` only between two parts that are both there: day
  // 9 and level 40 give "开服9天且", a line break and "主角40级".
  if (days || growth) return [days, growth && lead + growth].filter(Boolean).join(joint);
  if (role.d.CurrStage < row.LimitStage) return `通关${inYellow(`第${row.LimitStage}关`)}关卡`;
  const { N, L } = gtVpNl(row.LimitVIP);
  return row.LimitVIP > role.d.VipLevel ? inYellow(N + L) : '';
}
