import { Label, type Node, type ScrollView, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { SetGrey, setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { showMark } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import { SceQut } from '#s/com/SceQut';
import { TempBagN } from '#s/m/bag/TempBagN';
import { LobDf } from '#s/m/main/LobDf';
import { RedDot } from '#s/m/redDot/RedDot';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ViewBlock } from '#s/uts/ViewBlock';
import { GRID_ART, gridBadge, STAGES, StageState } from '../ids';
import { MJTXM } from '../MJTXM';
import { MJTXN } from '../MJTXN';
import { MJChap } from './MJChap';

const GRID_MAP = 2554;
const ENTER_AFTER_MS = 100;
const ARROW_SLACK = 10;
const DONE_TEXTS: Partial<Record<number, string>> = {
  [StageState.explored]: '今日已探索',
  [StageState.swept]: '今日已扫荡',
};

/** The page of the grid exploration: its chapters, and the two stages of the chosen one. */
export class MJTX extends CmpBse {
  chapters!: ScrollView;
  nList!: Node;
  chapterTemplate!: Node;
  bLeft!: Node;
  bRight!: Node;
  cards: Node[] = [];
  sweepBtn!: Node;

  private curFBId = 0;
  private timerFn: TimerHandle | undefined;
  private isEntering = false;

  override start(): void {
    Views.CurInc.I?.colse();
    this.curFBId = MJTXM.I.gDefFBId();
    this.addEach([EId.On_YJFB_AllData, EId.On_YJFB_Sweep, EId.On_Role_CurrStage_Change], this.draw);
    this.addE(EId.On_Select_YJ_FB, this.select);
    this.addE(EId.On_TempBag_Data, ({ WhId }) => WhId === MJTXM.I.whId && Views.CurInc.Show(WhId));
    this.addE(EId.On_YJFB_Enter, this.openMap);
    MJTXN.I.cGetAllData();
    this.draw();
  }

  override update(): void {
    const hidden = this.nList.width - this.chapters.node.width;
    const scrolled = -this.chapters.node.width / 2 - this.nList.x;
    this.bLeft.active = scrolled > ARROW_SLACK;
    this.bRight.active = scrolled < hidden - ARROW_SLACK;
  }

  toFirst(): void {
    this.chapters.scrollToLeft(0.5);
  }

  toLast(): void {
    this.chapters.scrollToRight(0.5);
  }

  exploreFirst(): void {
    this.enter(1);
  }

  exploreSecond(): void {
    this.enter(2);
  }

  sweepFirst(): void {
    MJTXN.I.cSweep(this.curFBId, 1);
  }

  sweepAll(): void {
    MJTXN.I.cSweep();
  }

  openWarehouse(): void {
    const whId = Config.I.Cfg_WareHouse_Data[MJTXM.I.FuncId]?.WhId;
    if (whId) TempBagN.I.cTmpBagInfo(whId);
  }

  private select(chapter: number): void {
    this.curFBId = chapter;
    this.draw();
  }

  private draw(): void {
    showCopies(this.nList, this.chapterTemplate, Config.I.Cfg_YanJiaFuBen_Data, (node, row) =>
      node.need('', MJChap).setData(row, row.Id === this.curFBId),
    );
    for (const stage of STAGES) this.drawCard(stage, this.cards[stage - 1]);
    SetGrey(this.sweepBtn, !MJTXM.I.canSweep);
  }

  private drawCard(stage: number, card: Node): void {
    const model = MJTXM.I;
    const record = model.gData(this.curFBId, stage);
    const row = model.gGQCfg(this.curFBId, stage);
    if (!record || !row) return;
    const { TriEventNum, AllEventNum, GuanQiaState: state } = record;
    const isFirst = stage === 1 && state === StageState.fresh;
    const firstPrize = isFirst ? model.gFPPrize(this.curFBId, stage) : '';
    const doneText = (stage === 1 || state === StageState.explored) && DONE_TEXTS[state];
    const sweeps = stage === 1 && state === StageState.sweepable;
    setSprite(card.need('picture/scenery/image', Sprite), GRID_ART + row.BGMap, null, 'jpg');
    const foot = card.need('foot');
    card.need('stage/progress', Label).string =
      TriEventNum >= AllEventNum ? '探索完毕！' : `进度 ${TriEventNum}/${AllEventNum}`;
    foot.need('caption', Label).string = isFirst ? '首通必得' : '奖励预览';
    foot.need('done', Label).string = doneText || '';
    foot.need('explore').active = !doneText && !sweeps;
    foot.need('sweep').active = sweeps;
    for (const name of ['explore', 'sweep'])
      RedDot.Add(gridBadge(this.curFBId, stage), foot.need(name), { x: 65, y: 25 });
    ViewBlock.ShowItems(foot.need('prizes'), firstPrize || RewardM.I.gReward(row.ExplorePrize), true, false, (cell) =>
      showMark(cell, firstPrize && 'img_stbd', 25),
    );
  }

  private enter(stage: number): void {
    const chapter = this.curFBId;
    const ask = () => {
      this.isEntering = true;
      MJTXN.I.cGetGuanQiaData(chapter, stage);
    };
    SceQut.Show(GRID_MAP, () => {
      this.cancel(this.timerFn);
      this.timerFn = this.after(ENTER_AFTER_MS, ask);
    });
  }

  private openMap({ FuBenId, GuanQiaId }: { FuBenId: number; GuanQiaId: number }): void {
    if (!this.isEntering) return;
    LobDf.I?.sAutoFight(0);
    GameRunTime.I.ClearAll();
    Views.MJMap.Show(FuBenId, GuanQiaId);
  }
}
