import {
  act,
  escapeRichText,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  Skeleton,
  type Sprite,
} from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen, inRed } from '#m/uts/tints';
import { ActComM } from '#s/com/actCom/ActComM';
import { BgItem } from '#s/com/item/BgItem';
import type { RHead } from '#s/com/RHead';
import { VACANT } from '#s/m/activy/rankPrizes';
import { BagAni } from '#s/m/bag/BagAni';
import { BagM } from '#s/m/bag/BagM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CActWorship, S2CGetWorshipRecord } from '#types/proto';
import { WorshipDraw } from '../ids';
import { type CostRow, neededFor } from './BJCostItem';
import { BJScore } from './BJScore';
import { BJYSLg } from './BJYSLg';
import { BJYSM } from './BJYSM';
import { BJYSN } from './BJYSN';
import { BJYSRk } from './BJYSRk';
import type { UseItems } from './UseItems';

const FIGURES = 'i/m/newAct/bjRes/';
const STANDS = 'stand';
const THANKS = 'jiangli';
const SHINE = 'e/funOpn/ui_6701';
const BADGE_AT = { x: 30, y: 28 };

/** A figure that the players worship with offerings. */
export class BJYS extends BaseActivity {
  aniBox!: Node;
  aniName!: Label;
  effectTxt!: RichText;
  awardImg!: Sprite;
  skillImg!: Sprite;
  /** The heart of the figure, from empty to full. */
  heart!: Sprite;
  heartTxt!: Label;
  addTip!: Label;
  scoreBar!: ProgressBar;
  scoreTxt!: Label;
  stepBar!: ProgressBar;
  stepTxt!: Label;
  stepRwd!: Node;
  firstHead!: RHead;
  firstBox!: Node;
  firstName!: Label;
  firstValue!: Label;
  btnScore!: Node;
  shine!: Node;
  uses!: UseItems;

  private currWorshipCfg: Row<'Cfg_Worship_Figure'> | undefined;
  private figure: Skeleton | null = null;
  private addTipY = 0;
  private lastHeart = 0;

  override onLoad(): void {
    this.addTipY = this.addTip.node.y;
    AiaCfg.I.showEffect(SHINE, this.shine, 'loop');
    this.addE(EId.On_S2CActWorship, this.worshipRsp);
    this.addE(EId.On_S2CGetWorshipRecord, this.showLog);
    this.addE(EId.On_UptWorshipPlayerData, this.follow);
    this.addE(EId.On_S2CRecvStepReward, this.drawBadge);
  }

  override Show(actId: number): void {
    const rules = Number(ActComM.I.gActTabPageCfg(actId)?.Desc2);
    if (rules && this.head) this.head.onRules = () => Views.Resume.ShowId(rules);
    super.Show(actId);
    this.initUI();
    this.uses.show(actId, {
      adds: '进度',
      send: (itemId, isAuto, refused) => BJYSN.I.c_worship(actId, itemId, isAuto, refused),
      offer: (row) => this.offer(row),
    });
    this.draw();
    BJYSN.I.c_worshipData(actId);
  }

  // The buttons

  showLog({ Records }: S2CGetWorshipRecord): void {
    const figures = BJYSM.I.getWorshipCfg(this.actId);
    const lines = Records.map(({ World, Nick, WorshipId, ItemId }) => {
      const who = escapeRichText(WorldStrFormat(World) + Nick);
      const figure = figures.find(({ Id }) => Id === WorshipId)?.AniName ?? '';
      const item = Config.I.GetCfgItemName(ItemId);
      return `<color=#ffffff>${inGreen(who)}对${figure}使用了${inRed(item)}</c>`;
    });
    BJYSLg.Show(`【${this.currWorshipCfg?.ProName ?? ''}日志】`, lines);
  }

  askLog(): void {
    BJYSN.I.c_worshipLog(this.actId);
  }

  showScores(): void {
    const { Score = 0, RewardId = [] } = this.data ?? {};
    if (this.currWorshipCfg) BJScore.Show(this.actId, this.currWorshipCfg.Id, Score, RewardId);
  }

  showRanks(): void {
    BJYSRk.Show(this.actId);
  }

  preview(): void {
    Views.ZDPrev.Show(...this.prizes);
  }

  showOdds(): void {
    Views.ZDRatio.Show(...this.prizes);
  }

  /** An offering that is lacking: it is sold, a function gives it, or its sources are listed. */
  private offer(row: CostRow): void {
    const shortfall = neededFor(row) - BagM.I.getNumByIId(row.ItemId);
    if (row.GoldType && row.GoodsPrice) Views.FBP.Show(row.ItemId, shortfall);
    else if (row.FunId) Link.I.To(row.FunId);
    else showSources(row.ItemId);
  }

  /** Of a full heart, and of an offering. */
  private get prizes() {
    const prizesOf = (kind: WorshipDraw) => BJYSM.I.getDrawCfg(this.actId, kind);
    return [prizesOf(WorshipDraw.heart), prizesOf(WorshipDraw.offering)] as const;
  }

  // Drawing

  private get data() {
    return BJYSM.I.getWorshipData(this.actId);
  }

  private initUI(): void {
    const figure = BJYSM.I.getWorshipCfg(this.actId).at(0);
    if (!figure || figure === this.currWorshipCfg) return;
    this.currWorshipCfg = figure;
    this.effectTxt.string = `效果:${figure.ProName}进度\n直接增加${inGreen(figure.Speed)}`;
    this.aniName.string = figure.AniName;
    for (const [sprite, path] of [
      [this.awardImg, figure.AwardName],
      [this.skillImg, figure.SkillName],
    ] as const) {
      sprite.node.active = path !== '';
      if (path) setSprite(sprite, path);
    }
    this.showFigure(figure);
  }

  private showFigure({ ObjType, ObjId, AniPath, AniPath1, OffsetY }: Row<'Cfg_Worship_Figure'>): void {
    this.aniBox.clearChildren();
    this.figure = null;
    this.aniBox.y = OffsetY;
    if (ObjType && ObjId) this.aniBox.addChild(BagAni.GetSkinByIdWithCbPan(ObjId));
    else if (AniPath1) {
      ViewBlock.ShowRemoteSpine(this.aniBox, FIGURES, AniPath1, STANDS, (figure) => {
        this.figure = figure;
        this.thank();
      });
    } else if (AniPath) {
      UIMgr.I.createUi({
        prefabName: AniPath,
        parent: this.aniBox,
        callFunc: (node) => (this.figure = node.getComponentsInChildren(Skeleton)[0]),
      });
    }
  }

  private follow(): void {
    this.draw();
    this.thank();
  }

  private draw(): void {
    const { data, currWorshipCfg } = this;
    if (!data || !currWorshipCfg) return;
    const { Score, Step, StepScore, First } = data;
    const most = BJYSM.I.getActMaxScore(currWorshipCfg.Id, Score);
    this.scoreBar.progress = most ? Math.min(1, Score / most) : 0;
    this.scoreTxt.string = `${Score}/${most}`;
    const step = BJYSM.I.getStepCfgByScore(currWorshipCfg.Id, Step);
    if (step) {
      this.stepBar.progress = Math.min(1, StepScore / step.MaxScore);
      this.stepTxt.string = `${StepScore}/${step.MaxScore}`;
      const { id, num } = String2Item(BJYSM.I.getStepReward(this.actId, step));
      if (id) BgItem.fillSlot(this.stepRwd, { IId: id, N: num }, { needName: false, needLevel: false });
    }
    this.firstBox.active = Boolean(First?.UserId);
    if (First?.UserId) this.firstHead.HdOtherS(First.ShowHead, First.ShowHeadFrame);
    this.firstName.string = First?.UserId ? WorldStrFormat(First.World) + First.Nick : VACANT;
    this.firstValue.string = String(First?.Param ?? 0);
    this.drawHeart();
    this.drawBadge();
  }

  private drawHeart(): void {
    const { Heart = 0 } = this.data ?? {};
    const power = this.currWorshipCfg?.Power ?? 0;
    this.heart.fillRange = power ? Math.min(1, Heart / power) : 0;
    this.heartTxt.string = `${Heart}/${power}`;
  }

  /** A heart that has just been full begins anew, and the figure gives thanks for it once. */
  private thank(): void {
    const { figure, lastHeart } = this;
    const { Heart = 0 } = this.data ?? {};
    this.lastHeart = Heart;
    if ((Heart && Heart >= lastHeart) || !figure || !BJYSM.I.isShowAni) return;
    BJYSM.I.isShowAni = false;
    figure.setAnimation(THANKS, false);
    figure.addAnimation(STANDS, true);
  }

  private drawBadge(): void {
    const { Score = 0, RewardId = [] } = this.data ?? {};
    const rewards = BJYSM.I.getScoreTaskData(this.actId, this.currWorshipCfg?.Id ?? 0, RewardId, Score);
    this.shine.active = rewards.some(({ reddot }) => reddot);
    RedDot.add1(this.btnScore, BADGE_AT, this.shine.active);
  }

  private worshipRsp({ ActId, ItemId, Reward }: S2CActWorship): void {
    const row = Config.I.Cfg_Worship_Cost[this.actId]?.find((cost) => cost.ItemId === ItemId);
    if (ActId !== this.actId || !row?.addScore || !this.node.activeInHierarchy) return;
    if (Reward?.ItemId) Views.Reward1.Show([{ Itemid: Reward.ItemId, Itemnum: Reward.ItemNum }]);
    const { node } = this.addTip;
    this.addTip.string = `+${row.addScore}`;
    node.stopAllActions();
    node.y = this.addTipY;
    node.opacity = 255;
    node.active = true;
    node.runAction(act.parallel(act.moveBy(0.5, 0, 50), act.fadeTo(0.5, 0)));
    this.uses.used(ItemId, '进度增加了');
  }
}
