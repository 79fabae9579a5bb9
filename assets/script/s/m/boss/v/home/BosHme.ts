/*
 * Runs the boss home's page: a strip of floors, the heads of the chosen floor's bosses, and the
 * details of the chosen boss. `cTopIdx` and `cCenIdx` hold the choice, and the rest is looked up
 * in `BossM` by them. `refList` settles the choice, then has `bosUpt` draw strip, heads and
 * stamina and `refDes` the details. Model events run `bosUpt` alone, and a tap on a head runs
 * `refDes` alone. `challenge` enters the scene by way of `SceQut`.
 */
import type { Label, Node, Prefab, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import { SceQut } from '#s/com/SceQut';
import { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { GKM } from '#s/m/stage/GKM';
import { showBoss } from '#s/m/stage/v/BossRow';
import { ProtoId } from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossFn, BossText, HOME_MARK } from '../../ids';
import { openHomes } from '../../openHomes';
import { offerStamina } from '../../pills';
import { showRewards } from '../com/rewardCells';
import type { ArrowStrip } from '../strip/ArrowStrip';
import { FlrBtn } from '../strip/FlrBtn';
import { guidePage } from '../strip/guidePage';
import type { BosHHd } from './BosHHd';

const BARE_POWER = 10;

const floors = () => rowsOf(Config.I.Cfg_Boss_Home_Data);
const wordsOf = (text: BossText, ...values: (string | number)[]) => Config.I.getMsgC(text, ...values);
const say = (...text: Parameters<typeof wordsOf>) => MsgToast.Show(wordsOf(...text));

/** The boss home's page: floors, their bosses, stamina, and the way in. */
export class BosHme extends CmpBse {
  strip!: ArrowStrip;
  hd_list: BosHHd[] = [];
  slt_node!: Node;
  rwd_node!: Node;
  cell!: Prefab;
  lbl_Name!: Label;
  Anim_node!: Node;
  NodeBF!: Node;
  /** Its parent is the count-down's plate. */
  lbl_rbn!: Label;
  /** Stamina. */
  lbl_Rid!: Label;
  reborn_tog!: Toggle;
  btn_fht!: Node;
  btn_Cur!: Node;
  redDot_node!: Node;

  /** The chosen floor, and the chosen boss on it. */
  cTopIdx = 1;
  /**
   * Both count from 1, while the strip and `hd_list` count from 0: boss 2 is `hd_list[1]`.
   */
  cCenIdx = 1;

  /**
   * The monster whose figure stands in `Anim_node`, so that the same one is not built again.
   */
  private shownMonster = 0;

  override onLoad(): void {
    const attrs = (['BossHome_BodyPower', 'Level', 'VipLevel'] as const).map((name) => RoleM.I.getAttrEId(name));
    this.addEach([EId.On_HomeBossInfoUpt, EId.On_BossSettings, ...attrs], this.bosUpt);
    this.addE(EId.On_S2CHomeBossGetTempBag, this.tempBag);
    RedDot.Add(RId.Boss_MulCurInc, this.btn_Cur, { x: 30, y: 30 });
    for (const [index, { node }] of this.hd_list.entries()) UIMgr.I.clk(node, () => this.chooseBoss(index + 1), this);
  }

  init(): void {
    this.refList();
    this.after(100, () => guidePage(BossFn.home, this.btn_fht));
  }

  show(): void {
    this.refList();
  }

  refList(floor?: number): void {
    const model = BossM.I;
    // The floor whose rebirth level equals the role's exactly. Floors with level 0 never match, so
    // a role without a rebirth has no floor of its own.
    const own = floors().find(({ RebornLevel }) => RebornLevel && RebornLevel === RoleM.I.d.Reborn)?.HomeId;
    // A floor that is passed in wins. Next comes a jump left in the model, which needs both ids
    // and is cleared so that it works once. Then the role's own floor is taken, and failing that
    // the last choice stays.
    if (!floor && model.HRsHid && model.HRsBid) {
      [this.cTopIdx, this.cCenIdx] = [model.HRsHid, model.HRsBid];
      model.HRsHid = model.HRsBid = 0;
    } else if (floor || own) {
      this.cTopIdx = floor || own || 1;
      this.cCenIdx = this.getCenIndex();
    }
    this.bosUpt();
    this.refDes();
    this.strip.bringIntoView(this.cTopIdx - 1);
  }

  refTFlr(item: Node, index: number): void {
    const { HomeId, RebornLevel, ShowLabel } = floors()[index];
    // A floor for rebirth 3 is locked at rebirth 2 and open from 3 on.
    const locked = RoleM.I.getReborn() < RebornLevel;
    const look = { chosen: HomeId === this.cTopIdx, locked, marked: this.calls(HomeId) };
    item.need('', FlrBtn).show(ShowLabel, look, () => {
      if (HomeId === this.cTopIdx) return;
      if (locked) say(BossText.needsRebirth, RebornLevel);
      else this.refList(HomeId);
    });
  }

  override uptPerS(): void {
    const relivesAt = BossM.I.gBInfo(this.cTopIdx, this.cCenIdx)?.ReliveTimestamp ?? 0;
    (this.lbl_rbn.node.parent as Node).active = relivesAt > Now();
    if (relivesAt > Now()) this.lbl_rbn.string = toDateFormat(relivesAt, 'H:i:s');
    // Repeated each second, because stamina and the boss's state can change while the page is
    // open.
    SetGrey(this.btn_fht, this.refusal() !== '');
  }

  c2sRef({ isChecked }: Toggle): void {
    const key = HOME_MARK + this.cTopIdx;
    // `bosUpt` sets this toggle from the model, which may raise the event again. Comparing first
    // keeps that from sending a setting the model already has.
    if (isChecked !== Boolean(BossM.I.gBHCfg(key))) BossM.I.uptHBC(key, Number(isChecked));
  }

  addStamina(): void {
    offerStamina();
  }

  askWarehouse(): void {
    BossN.I.cHBGTB();
  }

  challenge(): void {
    // Copied now, so that the callback below enters the floor that was tapped even if the choice
    // changes in the meantime.
    const { cTopIdx: floor, cCenIdx: boss } = this;
    const row = Config.I.Cfg_Boss_Home_Data[floor];
    // A second tap on the way in would lead out again.
    if (BossN.I.isAsking(ProtoId.C2SBossHomeJoinScene_ID) || BagM.I.checkEqpFull() || !row) return;
    const refusal = this.refusal();
    if (refusal) MsgToast.Show(refusal);
    else {
      SceQut.Show(row.MapId, () => {
        // The model must know the chosen boss before the request to join goes out.
        BossM.I.selectHomeBoss(floor, boss);
        BossN.I.cBHJS(floor);
      });
    }
  }

  /** Why the chosen boss cannot be fought now. */
  private refusal(): string {
    // The first reason found is the one told: stamina, then broken data, then a dead boss. An
    // empty string means that the way is free, and `uptPerS` greys the button by the same test.
    const info = BossM.I.gBInfo(this.cTopIdx, this.cCenIdx);
    if (!BossM.I.hasStamina) return wordsOf(BossText.needsStamina, Config.I.Cfg_Boss_Home_Cfg_Data.KillDeductBP);
    if (!info?.HomeId || !info.BossId) return '首领之家数据异常3';
    return info.State ? '' : wordsOf(BossText.bossDead);
  }

  private getCenIndex(): number {
    // Boss 1 stands in when the model names none, so the page may open on a dead boss although a
    // tap cannot choose one.
    return BossM.I.gCanFB(this.cTopIdx)?.BossId ?? 1;
  }

  private chooseBoss(boss: number): void {
    const info = BossM.I.gBInfo(this.cTopIdx, boss);
    if (boss === this.cCenIdx) return;
    if (!info?.BossId) MsgToast.Show('首领之家数据异常');
    else if (!info.State) say(BossText.bossDead);
    else {
      this.cCenIdx = boss;
      this.refDes();
    }
  }

  /** The floor is open and watched, and has a boss for which the stamina suffices. */
  private calls(floor: number): boolean {
    const model = BossM.I;
    const watched = model.getAllHBC();
    const isOpen = openHomes().some(({ HomeId }) => HomeId === floor);
    // An empty watch list counts as watching every floor. With 2 and 3 watched, floor 1 is not
    // marked even if it is open.
    return isOpen && (!watched.length || watched.includes(floor)) && model.hasStamina && !model.getAllHBS(floor);
  }

  private bosUpt(): void {
    const model = BossM.I;
    const { BossHome_BodyPower, VipLevel } = RoleM.I.d;
    const cap = model.vBPLmt(VipLevel);
    this.strip.show(floors().map(({ HomeId }) => this.calls(HomeId)));
    this.hd_list.forEach((head, index) => {
      const row = model.gHBCfg(this.cTopIdx, index + 1);
      // A floor with fewer bosses than there are heads hides the spare ones.
      head.node.active = Boolean(row);
      if (row) head.setD(row.MonsterId, model.gBInfo(this.cTopIdx, row.BossId)?.ReliveTimestamp);
    });
    this.redDot_node.active = this.calls(this.cTopIdx);
    // A cap of 0 is left out: 50 with a cap of 100 reads 50/100, without one just 50.
    this.lbl_Rid.string = `体力：${BossHome_BodyPower}${cap ? `/${cap}` : ''}`;
    this.reborn_tog.isChecked = Boolean(model.gBHCfg(HOME_MARK + this.cTopIdx));
    this.uptPerS();
  }

  private refDes(): void {
    const model = BossM.I;
    const row = model.gHBCfg(this.cTopIdx, this.cCenIdx);
    const monster = Config.I.Cfg_Monster_Data[row?.MonsterId ?? 0];
    // Set before the early return, so the model follows the choice even when there is no row to
    // draw; both fields may then be empty.
    model.hSltCfg = row;
    model.hSltInfo = model.gBInfo(this.cTopIdx, this.cCenIdx);
    if (!row || !monster) return;
    // Without a refresh row both values are 0, and the power is worked out from those.
    const { AttrId_Boss = 0, MonsterLevel = 0 } = Config.I.Cfg_Refresh_Data[row.RefreshId] ?? {};
    ZhanLiNode.Show({ numFP: GKM.I.getAttrM(AttrId_Boss, MonsterLevel), showType: BARE_POWER }, this.NodeBF);
    this.slt_node.x = this.hd_list[this.cCenIdx - 1]?.node.x ?? 0;
    this.lbl_Name.string = monster.Name;
    if (row.MonsterId !== this.shownMonster) showBoss(this.Anim_node, monster.AnimId);
    this.shownMonster = row.MonsterId;
    showRewards(this.rwd_node, this.cell, row.ShowPrize3);
    this.uptPerS();
  }

  /** In the home itself the scene's bar opens it. */
  private tempBag(): void {
    if (!BossM.I.hJoinHid) Views.CurInc.ShowItems(BossM.I.HBTempBag, () => BossN.I.cHBRTB());
  }
}
