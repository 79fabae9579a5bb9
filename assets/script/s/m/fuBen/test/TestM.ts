import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { str2Array } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { type InstanceSLInfo, ProtoId, type S2CInstanceSLRun } from '#types/proto';
import { type BonusCoin, FULL_RUN, TrialKind, trialAttrs } from '../ids';

const REBIRTH = 1;

const bandsOf = (kind: number) => rowsOf(Config.I.Cfg_Instance_SL_Level_Data).filter(({ InsType }) => InsType === kind);
const dropOf = (kind: number) => (kind === TrialKind.gold ? 'DropGold' : 'DropExp');

/** The trial: its two instances, the running one, and its bonuses. */
export class TestM extends ModBse {
  static get I(): TestM {
    return single(TestM);
  }

  /** The instance that the role is in, or entered last. */
  FBID = TrialKind.experience;
  entries: InstanceSLInfo[] = [];
  run: S2CInstanceSLRun | null = null;
  /** The bonuses of the run that the player has been told of. */
  counted: Record<BonusCoin, number> = { Coin3: 0, Coin4: 0 };
  /** The instances in which a bonus for jade is bought unasked. */
  readonly unasked = new Set<TrialKind>();

  override init(): void {
    this.addE(EId.On_Test_Boss, this.fightBos);
  }

  endRun(): void {
    this.run = null;
    E.I.onE(EId.On_Test_Run);
  }

  entryOf(id: number): InstanceSLInfo | undefined {
    return this.entries.find(({ Id }) => Id === id);
  }

  limitIdOf(id: number): number {
    return Config.I.Cfg_Instance_SL_Data[id]?.LimitTimesId ?? 0;
  }

  getLVNum(id: number, vipLevel: number): string {
    return String(BuyTmsTip.allowed(this.limitIdOf(id), vipLevel));
  }

  /** The gain of a whole run at the role's level. */
  getExpNum(kind: number): number {
    const level = RoleM.I.getSLevel();
    return bandsOf(kind).find(({ MinLevel, MaxLevel }) => MinLevel <= level && level <= MaxLevel)?.[dropOf(kind)] ?? 0;
  }

  getBleV(kills: number): number {
    const bands = bandsOf(this.FBID);
    const band = bands.find(({ MaxLevel }) => MaxLevel >= RoleM.I.getSLevel()) ?? bands.at(-1);
    return Math.floor((kills * (band?.[dropOf(this.FBID)] ?? 0)) / FULL_RUN);
  }

  getPay(bonus: number) {
    return Config.I.Cfg_SLIns_Inspire_List[bonus];
  }

  getBuff(): Record<'Rate' | 'MaxCoin3' | 'MaxCoin4' | 'VIP', number> {
    const setting = (name: string) => Number(Config.I.Cfg_Config_Instance_Data[`SLInspire${name}`] ?? 0);
    return { Rate: setting('Inc'), MaxCoin3: setting('Coin3Max'), MaxCoin4: setting('Coin4Max'), VIP: setting('Vip') };
  }

  /** Where the running instance stands with one currency. */
  bonusOf(coin: BonusCoin) {
    const { times, auto } = trialAttrs(this.FBID);
    const count = RoleM.I.d[times[coin]];
    const most = this.getBuff()[`Max${coin}`];
    const price = (this.getPay(count + 1) ?? this.getPay(count))?.[coin] ?? 0;
    return { count, most, price, isAuto: RoleM.I.d[auto[coin]] === 1, isAtCap: count >= most };
  }

  /** In percent. */
  damageBonus(): number {
    return (this.bonusOf('Coin3').count + this.bonusOf('Coin4').count) * this.getBuff().Rate;
  }

  hasChallenge({ Id, L }: InstanceSLInfo): boolean {
    return L > 0 && !this.lockOf(Id) && RoleM.I.getSLevel() >= this.getMinLevel(Id);
  }

  /** Why the instance is closed; empty when it is open. */
  lockOf(id: number): string {
    const role = RoleM.I;
    const reasons = str2Array(Config.I.Cfg_Instance_SL_Data[id]?.Unlock ?? '').flatMap(({ a: kind, b: value }) => {
      if (kind === REBIRTH) return 100 * role.getReborn() + role.getBreak() <= value ? `${value}转` : [];
      return role.d.CurrStage <= value ? `通关${value + 1}关卡` : [];
    });
    return reasons.length ? `${reasons.join('且')}开启` : '';
  }

  limtOpen(id: number): boolean {
    const reason = this.lockOf(id);
    if (reason) MsgToast.ShowWithColor(reason);
    return !reason;
  }

  getMinLevel(kind: number): number {
    return bandsOf(kind)[0]?.MinLevel ?? 1;
  }

  fightBos(): void {
    if (BtlCfg.I.isFight) return;
    NetMgr.I.sendMessage(ProtoId.C2SInstanceSLFight_ID, { Id: this.FBID });
  }
}
