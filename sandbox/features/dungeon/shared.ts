/** What all dungeons need: monsters of a given strength, and bought challenges. */
import type { Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { numbersOf } from '#m/uts/itemTexts';
import { attrs, type Combatant, type Player, pay, TAG, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';

/** Of a monster that a usual role of that level beats with some ease: see `FIGHT_VALUE_A_MIGHT`. */
export const mightAt = (level: number) => (level / 4) * (1 + level / 200);

/** With a might of 1, a match for a new role. */
export function monster(templateId: number, might: number): Combatant {
  const { Name = '', AnimId = templateId } = tables.Cfg_Monster_Data[templateId] ?? {};
  return { name: Name, look: AnimId, templateId, hp: 400 * might, atk: 90 * might, def: 20 * might };
}

export function showMonster(player: Player, Id: number, { templateId, hp }: Combatant, cell: Vec2): void {
  const place = { X: cell.x, Y: cell.y, Fx: ACTION_DIRECT.LEFT_DOWN };
  player.send(ProtoId.S2CMonsterEnterMap_ID, {
    Id,
    IID: templateId,
    ...place,
    Hp: Math.round(hp),
    MHp: Math.round(hp),
  });
}

/** A day's challenges of one instance. */
export interface Attempts {
  used: number;
  bought: number;
}

/** A limit has a table of prices, or one that grows. */
function priceOf(limitId: number, bought: number): { IId: number; N: number } {
  const { CoinId = 0, Coin_Type = 0, Coin = 0, Coin_Add = 0 } = tables.Cfg_LimitTimes_Data[limitId] ?? {};
  const { itemType, itemNum } = tables.getBuyTmsCfg(limitId, bought + 1);
  return CoinId ? { IId: itemType, N: itemNum } : { IId: Coin_Type, N: Coin + Coin_Add * bought };
}

export function termsOf(player: Player, limitId: number, { used, bought }: Attempts) {
  const limit = tables.Cfg_LimitTimes_Data[limitId];
  const byVip = numbersOf(limit?.VipBuyTimes);
  const allowed = byVip[Math.min(Math.max(1, attrs(player).VipLevel), byVip.length) - 1] ?? 0;
  const left = (limit?.MaxTimes ?? 0) + bought - used;
  return { left, buysLeft: Math.max(0, allowed - bought), price: priceOf(limitId, bought) };
}

export function buyAttempt(player: Player, limitId: number, attempts: Attempts): number {
  const { buysLeft, price } = termsOf(player, limitId, attempts);
  const tag = buysLeft ? pay(player, price) : TAG.noTimes;
  if (!tag) attempts.bought++;
  return tag;
}
