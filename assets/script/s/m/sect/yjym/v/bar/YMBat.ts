import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { yellow } from '#m/uts/colors';
import { toDateFormat } from '#m/uts/durations';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { goOnAfterLostLine } from '#s/com/fights/afterLostLine';
import { setItemIcon } from '#s/com/item/itemIcon';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { ensure } from '#s/m/bag/costs';
import { YMBatM } from '../../YMBatM';
import { CHESTS, FB_STATE, REWARD_TYPE, SETTING } from '../../YMConfig';
import type { YMMonsterInfo } from '../../YMMonsterInfo';
import { YWItem } from '../YWItem';

const { ONE, TWO, THREE, FOUR } = FB_STATE;
const OWN_CAMP = '#46FF69';
const TIME = 'H时i分s秒';
const RUNNING = { fight: 'e/boss/ui_6121', chests: 'e/zoo/ui_8275' };
const GATE_AUCTION = 1;
const ANGER_FULL = 100;

const PANELS = [
  ...(['stage1Node', 'left_node1', 'left_node2', 'barPanel', 'btnAutoBat', 'stage2Node', 'right_node1'] as const),
  ...(['right_node2', 'stage3Node', 'openNodeL3', 'closeNodeL3', 'autOpen'] as const),
];
/** What can be seen in each stage, and nothing outside. Folded panels come back with the next. */
const SHOWN: Partial<Record<FB_STATE, readonly (typeof PANELS)[number][]>> = {
  [ONE]: ['stage1Node', 'left_node1', 'barPanel', 'btnAutoBat'],
  [TWO]: ['stage1Node', 'left_node1', 'btnAutoBat', 'stage2Node', 'right_node1'],
  [THREE]: ['stage3Node', 'openNodeL3', 'autOpen'],
};

/** The controls over the demon gate's map. */
export class YMBat extends SceneOverlay {
  rankName: Label[] = [];
  rankValue: Label[] = [];
  myCampName!: Label;
  outmyCampName!: Label;
  openTmName_3!: Label;
  closeTmName_3!: Label;
  stageTime!: Label;
  stageName!: Label;
  labTime3!: Label;
  stage1Node!: Node;
  stage2Node!: Node;
  stage3Node!: Node;
  left_node1!: Node;
  left_node2!: Node;
  right_node1!: Node;
  right_node2!: Node;
  openNodeL3!: Node;
  closeNodeL3!: Node;
  /** The switches of the automatic play: for fights, and for chests. */
  btnAutoBat!: Node;
  autOpen!: Node;
  /** The counts of the first stage. */
  barPanel!: Node;
  labBossNum!: Label;
  labCaiJNum!: Label;
  Scr_list!: List;
  buffnode!: Node;
  buffAddLab!: Label;
  lab_ywChongs!: Label;
  lab_progress!: Label;
  progressBar!: ProgressBar;
  bossTime!: Label;
  bossTimeNode!: Node;
  cdNode!: Node;
  lab_cdTime!: Label;
  atFgt2!: Node;
  atFind2!: Node;
  /** By `BOX_INDEX`, in the panel of the first stage and then in that of the third. */
  keyNum: Label[] = [];
  keyIcons: Sprite[] = [];

  protected readonly instanceType = MapType.YJYM;

  private isclkAutoOpen = false;
  private kings: readonly YMMonsterInfo[] = [];

  override start(): void {
    const bus = E.I;
    this.addEach([EId.On_YJYMFB_RANK_START_DATA, EId.On_YJYMFB_RANK_CHANGE], this.upRankUI);
    this.addE(EId.On_YJYMFB_YW_ADDITION, this.addBuffInfo);
    this.addE(EId.On_YJYMFB_YW_BOSS_ANGER, this.ywProgerss);
    this.addE(EId.On_YJYMFB_STATE_CHANGE, this.stageChange);
    this.addE(EId.On_YJYMFB_Enter, this.entered);
    this.addE(EId.On_YJYMFB_AUTO_FT_CHANGE, this.autoFtUIUp);
    this.addE(EId.On_Bag_Item_Change, this.keysChanged);
    this.addEach([EId.On_YJYMFB_ATTACK_CD, EId.On_FIGHT_END], this.cutdownCD);
    const kings = [EId.On_YJYMFB_BOSS_ATTR_CHANGE, EId.On_YJYMFB_ADD_BOSS, EId.On_YJYMFB_DEL_BOSS, EId.On_FIGHT_END];
    this.addEach(kings, this.bossList);
    this.addE(EId.On_YJYMFB_REWARD_CHANGE, this.upRawNum);
    this.addE(EId.On_YJYMFB_YW_BOSS_SHOW_TIME, this.bossShow);
    bus.addE(EId.On_YJYMFB_OPEN_AucP, () => bus.onE(EId.On_YJYMFB_TOP_CHANGE, true), this);
    bus.addE(EId.On_YJYMFB_CLOSE_AucP, () => bus.onE(EId.On_YJYMFB_TOP_CHANGE), this);
    for (const [index, icon] of this.keyIcons.entries())
      setItemIcon(icon, YMBatM.I.keyItems[index % CHESTS.length], true);
    this.entered();
    goOnAfterLostLine(
      this,
      () => this.isHere && YMBatM.I.isAutoFight && YMBatM.I.fbState,
      // The last stage, whose chests cost keys, has begun with it off.
      (stage) => {
        if (YMBatM.I.fbState !== THREE) this.switchFight();
        else if (stage === THREE) this.switchChests();
      },
    );
  }

  override uptPerS(): void {
    if (!this.isHere) return;
    this.changeStageCutdown();
    this.cutdownCD();
    this.bossShow();
  }

  renderKing(item: Node, index: number): void {
    const king = this.kings.at(index);
    if (king) item.need('', YWItem).setDt(king);
  }

  openAuction(): void {
    Views.AucP.Show(GATE_AUCTION);
  }

  showRules(): void {
    Views.YJYMSM.Show();
  }

  showBuff(): void {
    Views.BuffTp.Show(YMBatM.I.gBuffData(), 1);
  }

  switchFight(): void {
    YMBatM.I.doAutoFight(!YMBatM.I.isAutoFight);
  }

  switchChests(): void {
    if (!YMBatM.I.gIsHaveKey()) MsgToast.Show('宝箱钥匙不足');
    else if (YMBatM.I.gIsOpenMaxNum()) MsgToast.Show('本次活动开箱次数已达上限');
    else {
      this.isclkAutoOpen = true;
      this.switchFight();
    }
  }

  flipLeft(): void {
    flip(this.left_node1, this.left_node2);
  }

  flipRight(): void {
    flip(this.right_node1, this.right_node2);
  }

  flipChests(): void {
    flip(this.openNodeL3, this.closeNodeL3);
  }

  testClearCD(): void {
    const { id, num } = this.clearCost;
    const question = `是否花费${num}${Config.I.Cfg_Item_Data[id]?.Name ?? ''}清除挑战冷却？`;
    const pay = () => ensure(this.clearCost) && YMBatM.I.sendClearCD();
    MsgBox.Ask(question, pay);
  }

  backoutMap(): void {
    const model = YMBatM.I;
    const isBusy = () => {
      if (model.getCollectCD() > 0) MsgToast.Show(model.getCaiJiTips());
      return model.getCollectCD() > 0;
    };
    const leave = () => {
      if (isBusy()) return;
      if (RoleM.I.isFighting) MsgToast.Show('战斗中，请稍后');
      else model.sendQuitYJYM();
    };
    if (isBusy()) return;
    MsgBox.Ask('是否确认离开异界妖门？', this.here(leave), { cross: true });
  }

  private get clearCost() {
    return String2Item(Config.I.Cfg_YJYM_Data[SETTING.clearCost]?.StringValue ?? '');
  }

  private entered(): void {
    if (!YMBatM.I.isFbing) return;
    this.isclkAutoOpen = false;
    this.stageChange();
    this.upRankUI();
    this.addBuffInfo();
    this.ywProgerss();
    this.upRawNum();
    this.bossList();
    this.keysChanged();
    this.uptPerS();
  }

  private stageChange(): void {
    const stage = YMBatM.I.fbState;
    if (stage === FOUR) {
      YMBatM.I.sendQuitYJYM();
      return;
    }
    this.upTeamNam();
    const shown = SHOWN[stage] ?? [];
    for (const panel of PANELS) this[panel].active = shown.includes(panel);
    this.autoFtUIUp();
    this.changeStageCutdown();
  }

  private upTeamNam(): void {
    const text = `本人：${YMBatM.I.gCampName()}队`;
    const isLast = YMBatM.I.fbState === THREE;
    const labels = isLast ? [this.openTmName_3, this.closeTmName_3] : [this.myCampName, this.outmyCampName];
    for (const label of labels) label.string = text;
    if (isLast) YMBatM.I.doAutoFight(false);
  }

  private upRankUI(): void {
    const { gynRankData, ranksByPoints, gCampId } = YMBatM.I;
    const word = ranksByPoints ? '总积分' : '攻击次数';
    for (const [place, name] of this.rankName.entries()) {
      const entry = gynRankData.Ranking.at(place);
      const value = this.rankValue[place];
      name.string = entry ? `${YMBatM.I.gCampName(entry.RankKey)}队` : '虚位以待';
      value.string = entry ? word + ConvertNum(entry.RankValue) : '';
      name.node.color = value.node.color = entry?.RankKey === gCampId ? OWN_CAMP : yellow();
    }
  }

  private changeStageCutdown(): void {
    const { fbState, gYMFirstEndTime, gYMSecondEndTime, gYMEndTime } = YMBatM.I;
    if (fbState === THREE) this.labTime3.string = toDateFormat(gYMEndTime, TIME);
    if (fbState !== ONE && fbState !== TWO) return;
    this.stageTime.string = toDateFormat(fbState === ONE ? gYMFirstEndTime : gYMSecondEndTime, TIME);
    this.stageName.string = `后进入${YMBatM.I.gStageName(fbState + 1)}`;
  }

  private autoFtUIUp(): void {
    const { isAutoFight, fbState } = YMBatM.I;
    const opens = isAutoFight && fbState === THREE && this.isclkAutoOpen && YMBatM.I.gIsHaveKey();
    const fights = isAutoFight && (fbState === ONE || fbState === TWO);
    this.atFgt2.active = fights;
    this.atFind2.active = opens && !YMBatM.I.gIsOpenMaxNum();
    if (fights) AiaCfg.I.showEffect(RUNNING.fight, this.atFgt2, 'loop');
    if (this.atFind2.active) AiaCfg.I.showEffect(RUNNING.chests, this.atFind2, 'loop');
    else this.isclkAutoOpen = false;
  }

  private keysChanged(): void {
    const most = YMBatM.I.getkeyMaxListCfg();
    for (const [at, label] of this.keyNum.entries()) {
      const index = at % CHESTS.length;
      label.string = `${YMBatM.I.getBoxKeyCount(index)}/${most.at(index) ?? 0}`;
    }
    E.I.onE(EId.On_YJYMFB_TOP_CHANGE, Boolean(Views.AucP.I));
    this.autoFtUIUp();
  }

  private upRawNum(): void {
    this.labBossNum.string = YMBatM.I.countText(REWARD_TYPE.T1, REWARD_TYPE.T2);
    this.labCaiJNum.string = YMBatM.I.countText(REWARD_TYPE.T3, REWARD_TYPE.T4);
  }

  private bossList(): void {
    this.kings = YMBatM.I.getAllBossInfo();
    this.Scr_list.numItems = this.kings.length;
  }

  private addBuffInfo(): void {
    this.buffnode.active = YMBatM.I.ymAddition > 0;
    this.buffAddLab.string = String(YMBatM.I.ymAddition);
  }

  private ywProgerss(): void {
    const { ymBossAnger, MaxAngerLv } = YMBatM.I;
    this.lab_ywChongs.string = `妖王怒气 ${MaxAngerLv}重`;
    this.lab_progress.string = `${ymBossAnger}/${ANGER_FULL}`;
    this.progressBar.progress = ymBossAnger / ANGER_FULL;
  }

  private bossShow(): void {
    const left = YMBatM.I.bossShowTime - Now();
    this.bossTimeNode.active = left > 0 && YMBatM.I.fbState === TWO;
    this.bossTime.string = `妖王将在${left}秒后现身`;
  }

  private cutdownCD(): void {
    const left = YMBatM.I.getAttackCDByState();
    this.cdNode.active = left > 0 && YMBatM.I.fbState !== THREE;
    this.lab_cdTime.string = `${left}秒`;
  }
}

function flip(panel: Node, tab: Node): void {
  tab.active = panel.active;
  panel.active = !panel.active;
}
