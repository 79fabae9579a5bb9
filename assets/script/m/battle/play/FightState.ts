import type { BossBars, SideTotal } from '#m/battle/events';
import { BOSS_POS, isOwnSeat } from '#m/battle/seats';
import { showFTLog } from '#m/battle/trace';
import { BATTLE_TYPE, BtlCfg, CLIENT_SHOW_TYPE as K } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import type { AtkUnit, FightEffect, FightStep, S2CBattlefieldReport } from '#types/proto';
import { canKill, FOR, hasEffectType, RESULT, revives, startsWith } from './entries';
import { Fighter } from './Fighter';

/** `Join` of a unit record. */
const JOIN = { reserve: 1, summoned: 2 } as const;
const { Cross_Boss_Pet, Boss_TT2, Boss_TT3, sect_Boss, BDJJ_BOOS_2 } = BATTLE_TYPE;
const ENDLESS_BOSSES = [Cross_Boss_Pet, Boss_TT2, Boss_TT3, sect_Boss, BDJJ_BOOS_2];

/** What one target entry has done. */
export interface Hit {
  entry: AtkUnit;
  target: Fighter;
  arrival: 'summoned' | 'revived' | null;
  /** The texts to show, each over its unit. */
  floats: { effect: FightEffect; over: Fighter; index: number }[];
  /** The values that count as the own side's damage. */
  ownDamage: number[];
  bossBars: BossBars | null;
}

export interface Fall {
  fallen: Fighter;
  reserve?: Fighter;
}

interface Boss {
  fighter: Fighter;
  H1: number;
  MH1: number;
  IsMH1: number;
}

/** Who stands where with how many hit points. It knows no time and no pictures, and never changes its report. */
export class FightState {
  /** Every unit, reserves and those yet to be summoned included. */
  readonly fighters: Fighter[] = [];
  /** By position number. The dead keep their place until a reserve takes it. */
  readonly AllUnit = new Map<number, Fighter>();
  private readonly fillUnit: Fighter[] = [];
  private readonly unsummoned: Fighter[] = [];
  private currentBOSS: Boss | null = null;
  /** The player's side does not reduce the hit points that are shown. */
  private readonly bossNoBool: boolean;

  constructor(report: S2CBattlefieldReport) {
    this.bossNoBool = ENDLESS_BOSSES.includes(report.T);
    for (const record of report.U) {
      const fighter = new Fighter(record);
      if (record.Join === JOIN.reserve) this.fillUnit.push(fighter);
      else if (record.Join === JOIN.summoned) this.unsummoned.push(fighter);
      else if (this.AllUnit.has(record.P)) continue;
      else this.seat(fighter);
      this.fighters.push(fighter);
    }
  }

  isOnField(fighter: Fighter): boolean {
    return this.AllUnit.get(fighter.position) === fighter && !fighter.isDead;
  }

  /** The fallen act, too: their last blow still lands, and what they have set alight burns on. */
  actorOf(step: FightStep): Fighter | undefined {
    return this.AllUnit.get(step.P);
  }

  /** Whether the actor has fallen, and this very step doesn't raise it. */
  isActorDown(step: FightStep): boolean {
    const isDead = Boolean(this.actorOf(step)?.isDead);
    return isDead && !step.U.some((entry) => entry.P === step.P && revives(entry));
  }

  bossBars(secondBar: number): BossBars | null {
    if (!this.currentBOSS) return null;
    const { fighter, H1, MH1 } = this.currentBOSS;
    return [secondBar, fighter.hp, H1, fighter.maxHp, MH1];
  }

  total(up: boolean): SideTotal {
    const side = [...this.AllUnit.values()].filter((fighter) => fighter.isUp === up);
    return {
      max: side.reduce((sum, { maxHp }) => sum + maxHp, 0),
      lastHp: side.reduce((sum, { hp }) => sum + hp, 0),
    };
  }

  /** Applies one target entry. Nothing happens to a unit that is unknown, or dead and not revived by it. */
  doMyAtkUnit(step: FightStep, actor: Fighter, entry: AtkUnit): Hit | null {
    const summoned = hasEffectType(entry.E, K.CALL, K.CALL_A) && this.callBro(entry.P);
    const target = this.AllUnit.get(entry.P);
    if (!target || (target.isDead && !revives(entry))) return null;
    const wasDown = target.hp === 0;
    const hit: Hit = { entry, target, arrival: null, floats: [], ownDamage: [], bossBars: null };
    for (const [index, effect] of entry.E.entries()) {
      const over = this.apply(step, actor, hit, effect);
      if (over) hit.floats.push({ effect, over, index });
    }
    if (hasEffectType(entry.E, K.HuanHunPro)) target.reviveState = true;
    if (target.hp > 0) target.isDead = false;
    hit.arrival = summoned ? 'summoned' : wasDown && target.hp > 0 ? 'revived' : null;
    hit.bossBars = this.barsAfter(entry, target);
    return hit;
  }

  /** After all hits of a step: who has died of them, each once, and who takes their place. */
  isDead(hits: readonly Hit[]): Fall[] {
    const falls: Fall[] = [];
    for (const { entry, target } of hits) {
      const isSpared = target.reviveState || hasEffectType(entry.E, K.REVIVE);
      if (!canKill(entry) || target.hp > 0 || target.isDead || isSpared) continue;
      target.isDead = true;
      target.shields.clear();
      falls.push({ fallen: target, reserve: this.checkFill(target.position) });
    }
    return falls;
  }

  /** A whole step at once. */
  pass(step: FightStep): void {
    const actor = this.actorOf(step);
    if (!actor) return;
    actor.charm = false;
    this.isDead(step.U.flatMap((entry) => this.doMyAtkUnit(step, actor, entry) ?? []));
  }

  private seat(fighter: Fighter): void {
    this.AllUnit.set(fighter.position, fighter);
    const { P, H1, MH1, IsMH1 } = fighter.record;
    if (P === BOSS_POS) this.currentBOSS = { fighter, H1, MH1, IsMH1 };
  }

  private checkFill(position: number): Fighter | undefined {
    const reserve = takeOut(this.fillUnit, position);
    if (reserve) this.seat(reserve);
    return reserve;
  }

  /** A unit that was summoned before comes again, whole. */
  private callBro(position: number): boolean {
    const present = this.AllUnit.get(position);
    if (present && !present.isDead) return false;
    const servant = takeOut(this.unsummoned, position) ?? present;
    if (!servant) return false;
    showFTLog(`.招唤 ${position} 血量 ${servant.maxHp}`);
    servant.changeHp(servant.maxHp);
    servant.isDead = false;
    this.seat(servant);
    return true;
  }

  private bossAs(fighter: Fighter): Boss | null {
    return this.currentBOSS?.fighter === fighter ? this.currentBOSS : null;
  }

  /** Answers the unit over which the effect's text rises. */
  private apply(step: FightStep, actor: Fighter, hit: Hit, { K: kind, V }: FightEffect): Fighter | null {
    const { target } = hit;
    const boss = this.bossAs(target);
    const trace = (words: string, who = `玩家${target.position}`) => showFTLog(`.${who}${words}${V},${target.hp}`);
    if (BtlCfg.I.isLHSpecialHandle(step.S)) {
      trace(`回合${step.R}加buff:`);
      return V ? target : null;
    }
    switch (kind) {
      case K.REVIVE:
        if (boss?.IsMH1) boss.H1 = V;
        else target.changeHp(V);
        trace('复活回血:');
        return target;
      case K.BACK_BLOOD:
        this.heal(target, V);
        trace('回血B:');
        return target;
      case K.TAKE_BLOOD:
        if (!this.isActorDown(step)) actor.changeHp(V);
        trace('吸血:', `玩家${actor.position}`);
        return target;
      case K.HURT:
        return target;
      case K.FanJiDun:
        if (boss?.MH1) boss.H1 -= V;
        return null;
      case K.YiShang:
        return V ? target : null;
      case K.StarDamage:
      case K.StarShieldAdd:
        upStarDamage(target, kind === K.StarDamage ? V : -V);
        return null;
      case K.BaoZhouHurt:
        if (target.hp <= 0 || V <= 0) return null;
        target.changeHp(-V);
        trace(`回合${step.R}掉血:`);
        return target;
      case K.SHIELD:
        shieldStatus(target, V);
        return V % 2 ? target : null;
      case K.Charm:
        target.charm = true;
    }

    const row = Config.I.Cfg_ClientSkill_Data[kind];
    const harms = row?.ForObj === FOR.target && row.Result === RESULT.harm;
    if ((harms || row?.ForObj === FOR.tally) && isOwnSeat(actor.position)) hit.ownDamage.push(V);
    if (row?.ForObj === FOR.actor) return actor;
    if (row?.ForObj !== FOR.target) return null;
    if (harms && !(this.bossNoBool && !actor.isUp)) {
      // A hit on the second bar never shows on the first, not even when the second is spent.
      if (boss && hit.entry.IsHp1) boss.H1 -= boss.H1 >= 1 ? V : 0;
      else if (V > 0) target.changeHp(-V);
      trace(kind === K.StarDamage1 ? '掉血(星之伤):' : '掉血:');
    } else if (row.Result === RESULT.healing) {
      this.heal(target, V);
      trace('回血:', `对像${target.position}`);
    }
    return target;
  }

  private heal(target: Fighter, amount: number): void {
    const boss = this.bossAs(target);
    if (boss?.IsMH1) boss.H1 += amount;
    else target.changeHp(amount);
  }

  private barsAfter(entry: AtkUnit, target: Fighter): BossBars | null {
    const boss = this.bossAs(target);
    if (!boss) return null;
    if (!entry.IsHp1 || boss.H1 >= 1) return this.bossBars(startsWith(entry, K.FanJiDun) ? 1 : entry.IsHp1);
    boss.H1 = boss.MH1;
    boss.IsMH1 = 0;
    return this.bossBars(0);
  }
}

function takeOut(queue: Fighter[], position: number): Fighter | undefined {
  const index = queue.findIndex((fighter) => fighter.position === position);
  return index < 0 ? undefined : queue.splice(index, 1)[0];
}

function upStarDamage(fighter: Fighter, damage: number): void {
  fighter.starShield = Math.max(0, fighter.starShield - damage);
  fighter.starShieldMax = Math.max(fighter.starShieldMax, fighter.starShield);
}

/** An odd value puts a shield on, the next even one takes it off. */
function shieldStatus({ shields }: Fighter, value: number): void {
  if (value % 2) shields.add(value);
  else if (!shields.delete(value - 1)) showFTLog('.有错.玩家没有加过盾还要清除');
}
