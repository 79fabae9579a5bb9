import { stage, touches } from '#engine';
import { BosCfg, BossSceneType } from '#m/cfg/BosCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { hasAskedWindow } from '#m/ui/createUi';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { inGreen } from '#m/uts/tints';
import { isInScene } from '#s/com/fights/isInScene';
import { isUnasked, setUnasked } from '#s/com/unasked';
import { FUNCTION } from '#s/m/main/functionIds';
import { SetM } from '#s/m/set/SetM';
import type { MultiBossInfo } from '#types/proto';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { BAutoFType, BossFn, BossText, MULTI_MARK, MultiState } from './ids';
import { openHomes } from './openHomes';

const { WorldBoss, HomeBoss, multipBoss } = BAutoFType;
const IN_ORDER = [WorldBoss, multipBoss, HomeBoss];
const NAMES = { [WorldBoss]: '世界首领', [HomeBoss]: '首领之家', [multipBoss]: '多人首领' };
const FUNCTIONS = { [WorldBoss]: BossFn.world, [HomeBoss]: BossFn.home, [multipBoss]: BossFn.multi };
const COUNT_SECONDS = 5;
/** After a prompt, whatever the answer: the lists change often, and each change would ask again. */
const QUIET_SECONDS = { afterPrompt: 10, afterRefusal: 300 };

/** Whoever has not touched the screen for so long has put the phone away. */
const AWAY_AFTER_SECONDS = 30;
const LOOK_AGAIN_MS = 5000;

const rememberKey = (kind: BAutoFType) => `RcdTipautoFgt${kind}`;

/** The player does something else, and would be taken out of it. At the bosses' window he waits for nothing else. */
const isAtWindow = () => hasAskedWindow() && !Views.BossP.I && stage.time - touches.beganAt < AWAY_AFTER_SECONDS;

/** The automatic challenge: when a boss can be fought, it counts five seconds and enters the scene. */
export class BossAutoTip {
  static get I(): BossAutoTip {
    return single(BossAutoTip);
  }

  /** The kinds whose data have come. */
  private readonly seen = new Set([WorldBoss]);
  private readonly refusedUntil = new Map<BAutoFType, number>();
  private quietUntil = 0;
  /** The arrival of the world boss that was last prompted for. */
  private promptedWorldBoss = -1;
  private nextLook: TimerHandle | undefined;

  init(): void {
    const bus = E.I;
    const check = () => this.toMap();
    bus.addE(EId.On_HomeBossInfoUpt, () => this.heard(HomeBoss), this);
    bus.addE(EId.On_BossInfoUpt, () => this.heard(multipBoss), this);
    bus.addE(EId.On_FIGHT_RECEIVE_PROTO, () => (BossM.I.fgtBosIng = true), this);
    bus.addE(EId.On_FIGHT_END, () => (BossM.I.fgtBosIng = false), this);
    bus.addE(EId.On_RoleAttr_Change, this.attrUpt, this);
    bus.addE(EId.On_FightResult_Close, check, this);
    bus.addE(EId.On_InitMonsterToMap, check, this);
    bus.addE(EId.On_BossRefreshTime, check, this);
  }

  get _minVip(): number {
    return Config.I.Cfg_Boss_CfgCfg_Data.AutoFightMinVip;
  }

  gState(kind: BAutoFType): boolean {
    return BossM.I.getMBC(kind) === 1;
  }

  /** False when the switch did not take effect. Only that of the multi-person bosses is the player's to store. */
  sState(kind: BAutoFType, on: boolean): boolean {
    if (kind !== multipBoss) return true;
    if (on && RoleM.I.d.VipLevel < this._minVip) {
      this.offerVip();
      return false;
    }
    BossM.I.uptMBC(kind, Number(on));
    this.refusedUntil.delete(kind);
    this.quietUntil = 0;
    if (on) this.toMap([kind]);
    return true;
  }

  /** The marked bosses that can be fought; without any, the last that suits the role's rebirth exactly. One contest at a time. */
  get m_arr(): MultiBossInfo[] {
    const model = BossM.I;
    const present = model.mBosArr.filter(({ Id, State }) => State < MultiState.gone && model.surplusFor(Id) >= 0);
    if (model.joinSid) return present.filter(({ Id }) => Id === model.joinSid);
    const marked = present.filter(({ Id }) => model.getMBC(MULTI_MARK + Id));
    return marked.length ? marked : present.filter(({ Id }) => model.surplusFor(Id) === 0).slice(-1);
  }

  /** Likewise the floors, of which only those with a living boss count. */
  get h_arr(): number[] {
    const model = BossM.I;
    const marked = model.getAllHBC();
    return openHomes()
      .filter(({ HomeId, RebornLevel }) =>
        marked.length ? marked.includes(HomeId) : RebornLevel === RoleM.I.getReborn(),
      )
      .flatMap(({ HomeId }) => (model.gCanFB(HomeId) ? HomeId : []));
  }

  openM(kind: BAutoFType): void {
    const [boss] = this.m_arr;
    const [home] = this.h_arr;
    if (isInScene()) return;
    if (kind === WorldBoss) {
      BossN.I.c2sJA();
    } else if (kind === HomeBoss && home) {
      BossN.I.cBHJS(home);
    } else if (kind === multipBoss && boss) {
      BossN.I.c2sMBJS(boss.Id, true);
    }
  }

  private heard(kind: BAutoFType): void {
    this.seen.add(kind);
    this.toMap();
  }

  private attrUpt(changed: Partial<RoleAttrs>): void {
    const watched = ['VipLevel', 'Reborn', 'MultiBoss_Times', 'BossHome_BodyPower'];
    if (watched.some((name) => name in changed)) this.toMap();
  }

  private toMap(kinds = IN_ORDER): void {
    TaskQueue.I.clearTimeout(this.nextLook);
    const due = this.dueOf(kinds);
    if (due && isAtWindow()) this.nextLook = TaskQueue.I.setTimeout(() => this.toMap(), LOOK_AGAIN_MS);
    else if (due) this.shwTip(due);
  }

  private dueOf(kinds: BAutoFType[]): BAutoFType | undefined {
    if (!MapCfg.I.firstLoadMapComplete) return undefined;
    const isBusy = BossM.I.fgtBosIng || BosCfg.I.currSceneType !== BossSceneType.default || isInScene();
    const isOff = SetM.I.AutoHelperState || this.quietUntil > Now() || RoleM.I.d.VipLevel < this._minVip;
    if (isBusy || isOff) return undefined;
    // The server tells nothing of a kind that is not open yet.
    const isKnown = IN_ORDER.every((kind) => this.seen.has(kind) || !OpenLmtM.isOpen(FUNCTIONS[kind]));
    return isKnown ? kinds.find((kind) => this.isDue(kind)) : undefined;
  }

  private isDue(kind: BAutoFType): boolean {
    const model = BossM.I;
    if (!this.gState(kind) || !OpenLmtM.isOpen(FUNCTIONS[kind]) || (this.refusedUntil.get(kind) ?? 0) > Now())
      return false;
    if (kind === WorldBoss) return model.isWorldOpen && this.promptedWorldBoss !== model.BRTime;
    if (kind === HomeBoss) return model.hasStamina && this.h_arr.length > 0;
    return RoleM.I.d.MultiBoss_Times > 0 && this.m_arr.length > 0;
  }

  private shwTip(kind: BAutoFType): void {
    this.quietUntil = Now() + QUIET_SECONDS.afterPrompt;
    if (kind === WorldBoss) this.promptedWorldBoss = BossM.I.BRTime;
    if (isUnasked(rememberKey(kind))) {
      this.openM(kind);
      return;
    }
    let isTicked = false;
    const accept = () => {
      setUnasked(rememberKey(kind), isTicked);
      this.openM(kind);
    };
    const refuse = () => this.refusedUntil.set(kind, Now() + QUIET_SECONDS.afterRefusal);
    const str = `${inGreen('{1}')}<color=#8d4a2c>秒后开始自动挑战</color><color=#ff3e40>${NAMES[kind]}</color><color=#8d4a2c>是否确定前往</color>`;
    const togCall = (ticked: boolean) => {
      isTicked = ticked;
    };
    Views.RcdTip.Show({ str, time: COUNT_SECONDS, togCall, closeCall: accept }, accept, refuse);
  }

  private offerVip(): void {
    const name = Config.I.Cfg_VIP_Data[this._minVip]?.VIPName ?? `VIP${this._minVip}`;
    const func = () => !Game.I.paymentsAreOff && OpenLmtM.isOpen(FUNCTION.vip) && Link.I.To(FUNCTION.vip);
    MsgBox.Ask(Config.I.getMsgC(BossText.needsVip, name, name), func, { cross: true });
  }
}
