import { type Label, type Node, type Prefab, Sprite, type Toggle, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { SceQut } from '#s/com/SceQut';
import { FenJieM } from '#s/m/bag/FenJieM';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { BstLndM, isCollectable } from '../../bstLnd/BstLndM';
import { BstLndN } from '../../bstLnd/BstLndN';
import { COLLECTS, FATIGUE, Island } from '../../bstLnd/ids';
import { DropN } from '../../drops/DropN';
import { BossFn } from '../../ids';
import { showRewards } from '../com/rewardCells';
import type { BtLdIt, BtLdItHead } from './BtLdIt';

const BEAST_BAG = 1;
/** More of them are drawn smaller. */
const STARS_AT_FULL_SIZE = 5;
const TAB_BADGES = [RId.Boss_XSD_XLD, RId.Boss_XSD_XXD, RId.Boss_XSD_XMD];

function unlessBagFull(work: () => void): void {
  if (FenJieM.I.gBeastSizeIsFull()) FenJieM.I.gTTP(BEAST_BAG);
  else work();
}

function xlBoss(): BtLdItHead[] {
  return rowsOf(Config.I.Cfg_XSD_Boss_XL).map(({ Id, BossId }) => {
    const { BossState = -1, NT = 0 } = BstLndM.I.XLD_BossInfoById(Id).info ?? {};
    return { DaoId: Island.spirits, Id, IId: BossId, State: BossState, TimeStamp: NT, Name: '' };
  });
}

function xsBoss(DaoId: Island): BtLdItHead[] {
  return BstLndM.I.xsBossByDid(DaoId).map(({ cfg, info }) => ({
    DaoId,
    Id: cfg.BossId,
    IId: cfg.MonsterId,
    State: info?.State ?? 0,
    TimeStamp: info?.ReliveTimestamp ?? 0,
    Name: (isCollectable(cfg) && Config.I.Cfg_Monster_Data[cfg.MonsterId]?.Name) || '',
  }));
}

/** Beast land's page: the bosses of one island, and what can be done about the chosen one. */
export class BstLand extends CmpBse {
  declare static readonly I: BstLand | null;

  tabArr: Toggle[] = [];
  bosArr: BtLdIt[] = [];
  figure!: Node;
  bossName!: Label;
  /** Its parent holds all that is about the stars. */
  starBox!: Node;
  starLab!: Label;
  rwdBox!: Node;
  cell!: Prefab;
  useLab!: Label;
  timeLab!: Label;
  addTmsBtn!: Node;
  revTog!: Toggle;
  btnFgt!: Node;
  btnFgtTxt!: Label;
  RDFgt!: Node;
  btnDele!: Node;
  btnSwp!: Node;
  RDDele!: Node;
  RDSwp!: Node;

  currDaoId = Island.spirits;
  currBossArr: BtLdItHead[] = [];

  private get bossId(): number {
    return BstLndM.I.selectBossId;
  }

  private get isOnSpirits(): boolean {
    return this.currDaoId === Island.spirits;
  }

  private get limitId(): number {
    const { Cfg_XSD_Boss_XL, Cfg_Xsd_All } = Config.I;
    return (this.isOnSpirits ? Cfg_XSD_Boss_XL[this.bossId] : Cfg_Xsd_All[this.currDaoId])?.LimitTimesId ?? 0;
  }

  init(island = 0): void {
    const counters = [FATIGUE, COLLECTS].flatMap(Object.values).map((name) => RoleM.I.getAttrEId(name));
    this.addEach([EId.On_S2CXLDBossInfo, EId.On_XsdBossInfo, EId.On_XsdSettings, ...counters], this.bossHd);
    this.addE(EId.On_S2CGetDropItems, this.dropItems);
    this.addE(RoleM.I.getAttrEId('XldDayEntrustTimes'), this.uptDeleInfo);
    for (const [index, badge] of TAB_BADGES.entries()) RedDot.Add(badge, this.tabArr[index].node, v2(88, 20));
    this.show(island);
  }

  show(island = 0): void {
    BstLndN.I.c_XLDBossList();
    BstLndN.I.c_XSBossList();
    this.tabTog(island && island in Island ? island : this.currDaoId);
  }

  onTab({ node }: Toggle): void {
    this.tabTog(Number(node.name));
  }

  bosSlt({ DaoId, Id }: BtLdItHead): void {
    BstLndM.I.selectDaoId = DaoId;
    BstLndM.I.selectBossId = Id;
    for (const cell of this.bosArr) cell[cell.dt?.Id === Id ? 'check' : 'unCheck']();
    this.uptUI();
  }

  revTogUpt(): void {
    const on = this.revTog.isChecked;
    if (this.isUnlocked()) BstLndM.I.setTogS(this.currDaoId, this.bossId, Number(on));
    else this.revTog.setSilently(!on);
  }

  challenge(): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined || !this.isValid || isKeptByFight('战斗中，请稍后')) return;
      unlessBagFull(() => this.fgt());
    });
  }

  sweep(): void {
    const model = BstLndM.I;
    unlessBagFull(() => {
      if (!model.checkFight(Island.spirits, this.bossId, true)) return;
      if (model.maySweep(this.bossId)) BstLndN.I.c_XLDSweep(this.bossId);
      else MsgToast.Show('首领达到1星后可扫荡');
    });
  }

  dele(): void {
    const { bossId } = this;
    const open = () =>
      Views.Entrust.Show(BossFn.beastLand, () => deleCheck(bossId), '攻打凶灵岛', commissions(), bossId);
    unlessBagFull(() => this.isUnlocked() && open());
  }

  addTms(): void {
    const { currDaoId, bossId, limitId } = this;
    const model = BstLndM.I;
    if (!this.isUnlocked()) return;
    if (this.isOnSpirits) {
      const read = () => {
        const { info } = model.XLD_BossInfoById(bossId);
        return info && { id: info.T, num: info.C, left: info.LB };
      };
      BuyTmsTip.Show(limitId, read, () => BstLndN.I.c_XLDBuyTms(bossId));
      return;
    }
    const read = () => {
      const { itemType: id, itemNum: num } = Config.I.getBuyTmsCfg(limitId, model.getBuyTms(currDaoId) + 1);
      return { id, num, left: model.getBuyLeftTms(currDaoId), label: '疲劳值' };
    };
    BuyTmsTip.Show(limitId, read, () => BstLndN.I.c_XSDBuyTms(currDaoId));
  }

  private tabTog(island: Island): void {
    const model = BstLndM.I;
    const revived = model.takeRevived(island);
    if (revived || model.selectDaoId !== island) {
      model.selectDaoId = island;
      model.selectBossId = revived;
    }
    this.currDaoId = island;
    for (const [index, tab] of this.tabArr.entries()) tab.setSilently(index === island);
    this.bossHd();
  }

  private bossHd(): void {
    BstLndM.I.forgetRevived(this.currDaoId);
    const heads = (this.isOnSpirits ? xlBoss() : xsBoss(this.currDaoId)).sort((a, b) => a.Id - b.Id);
    const calls = ({ DaoId, Id }: BtLdItHead) => BstLndM.I.redDotState(DaoId, Id);
    const chosen = heads.find(({ Id }) => Id === this.bossId) ?? heads.find(calls) ?? heads[0];
    this.currBossArr = heads;
    this.bosArr.forEach((cell, index) => {
      cell.node.active = index < heads.length;
      if (heads[index]) cell.upt(heads[index]);
    });
    if (chosen) this.bosSlt(chosen);
  }

  private uptUI(): void {
    const { currDaoId, bossId, isOnSpirits } = this;
    const model = BstLndM.I;
    const monster = Config.I.Cfg_Monster_Data[this.currBossArr.find(({ Id }) => Id === bossId)?.IId ?? 0];
    const collects = isCollectable(model.xsBossCfg(currDaoId, bossId));
    if (monster) showBoss(this.figure, monster.AnimId);
    this.bossName.string = monster?.Name ?? '';
    (this.starBox.parent as Node).active = this.btnDele.active = this.btnSwp.active = isOnSpirits;
    this.btnFgtTxt.string = collects ? '采 集' : '挑 战';
    this.RDFgt.active = model.redDotState(currDaoId, bossId);
    SetGrey(this.btnFgt, !model.checkFight(currDaoId, bossId));
    this.revTog.setSilently(model.getTogS(currDaoId, bossId) === 1);
    this.dropItems();
    if (isOnSpirits) {
      this.showSpirit();
      return;
    }
    this.useLab.string = '疲劳值：';
    this.timeLab.string = String(model.getLeftTms(currDaoId));
  }

  private showSpirit(): void {
    const { cfg, info } = BstLndM.I.XLD_BossInfoById(this.bossId);
    const { S = 0, E: wins = 0, L = 0, EntrustRedOk = 0 } = info ?? {};
    const needed = info ? numbersOf(cfg?.StartUp)[S] : 0;
    const most = cfg?.MaxStar ?? 0;
    this.starBox.scale = Math.min(1, STARS_AT_FULL_SIZE / most);
    this.starBox.children.forEach((star, index) => {
      star.active = index < most;
      setSprite(star.getComponent(Sprite), `i/com/kit/star-${index < S ? 'on' : 'off'}`);
    });
    this.starLab.string = needed === undefined ? '已满星' : `${wins}/${needed}`;
    this.useLab.string = '挑战次数：';
    this.timeLab.string = String(L);
    const maySweep = BstLndM.I.maySweep(this.bossId);
    this.RDSwp.active = maySweep;
    SetGrey(this.btnSwp, !maySweep);
    this.RDDele.active = EntrustRedOk === 1;
  }

  private dropItems(): void {
    const model = BstLndM.I;
    const { currDaoId, bossId } = this;
    const dropId = this.isOnSpirits ? model.getXLDropId(bossId) : model.xsBossCfg(currDaoId, bossId)?.ShowPrize3;
    showRewards(this.rwdBox, this.cell, DropN.I.listOf(dropId));
  }

  private uptDeleInfo(): void {
    Views.Entrust.I?.uptLeftTimes(commissions());
  }

  /** Tells the lock. Nothing can be done either about a boss of which the server has not told yet. */
  private isUnlocked(): boolean {
    const model = BstLndM.I;
    const { lock, tip } = model.limitCheck(this.currDaoId, this.bossId);
    const { info } = this.isOnSpirits
      ? model.XLD_BossInfoById(this.bossId)
      : model.xsBossById(this.currDaoId, this.bossId);
    if (lock) MsgToast.Show(tip);
    return !lock && Boolean(info);
  }

  private fgt(): void {
    const { currDaoId, bossId } = this;
    if (!BstLndM.I.checkFight(currDaoId, bossId, true)) return;
    if (this.isOnSpirits) BstLndN.I.c_XLDFgt(bossId);
    else
      SceQut.Show(BstLndM.I.xsBossCfg(currDaoId, bossId)?.MapId ?? 0, () => BstLndN.I.c_JoinScene(currDaoId, bossId));
  }
}

const commissions = () => RoleM.I.d.XldDayEntrustTimes;

function deleCheck(bossId: number): boolean {
  const hasChallenge = (BstLndM.I.XLD_BossInfoById(bossId).info?.L ?? 0) > 0;
  if (!hasChallenge) MsgToast.Show('挑战次数不足');
  else if (commissions() <= 0) MsgToast.Show('今日委托次数已用完');
  return hasChallenge && commissions() > 0;
}
