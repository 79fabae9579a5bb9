/*
 * Fills the result panel of ranked fights from a `BatJJCData`. `Show` opens the panel through
 * `RankedPanel`, and `init` lays out hint, rewards, stars and either the rank block or a plain
 * text, then starts the countdown. The flags in the data decide what shows and what `leave` does:
 * `endsFight` ties the panel to the fight on both opening and leaving, and `isReport` sends the
 * closing report.
 */
import { Label, type Node, type RichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { setSprite } from '#m/uts/sprites';
import { TTBgItem } from '#s/m/newAct/crosTTi/v/result/TTBgItem';
import { ANI_TYPE, BatJJCData } from '../../BatJJCData';
import { BatRtL } from '../../BatRtL';
import { BattleType, ROUTE } from '../../kinds';
import { leaveResult } from '../leaveResult';
import { RankedPanel } from './RankedPanel';
import { type RankLine, rankLines } from './rankLines';

/**
 * The losses whose round number is passed on to the hint; other results pass 0.
 */
const HINTED = [BattleType.FailZszz, BattleType.FailJJC, BattleType.FailJZJJ];
const LADDERS: readonly number[] = [BATTLE_TYPE.TianTi_Dan, BATTLE_TYPE.TianTi_Shuang];

/** The result of an arena, ladder, family or season fight: its rewards, and how the ranks have moved. */
export class BatJJC extends RankedPanel {
  static Show(data: BatJJCData, overRound = 0): void {
    // Gives 0 for the failure title and 1 for any other.
    RankedPanel.open(ROUTE.arena, Number(data.titleAniType !== ANI_TYPE.FAL), data, overRound);
  }

  stars: Node[] = [];
  desRichText!: RichText;
  node_arena!: Node;
  /** Each has "caption", "value", "arrow" and "change". */
  lines: Node[] = [];
  NodeScore!: Node;
  LabScore!: Label;
  LabAdd!: Label;

  pData = new BatJJCData();

  /**
   * Keeps the data in `pData` first, because `leave` and `onDestroy` work from it later.
   * `overRound` may be omitted and then counts as 0.
   */
  override init([data, overRound = 0]: [BatJJCData, number?]): void {
    this.pData = data;
    const report = data.dataInfo;
    if (data.endsFight) BatRtL.I.finishWith(this.node, report);
    this.addE(EId.On_BattleResult_ClosePanel, this.onClose);

    this.showHint(HINTED.includes(data.battleType) ? overRound : 0);
    // Passed on for ladder fights only. The cell's index picks the item from the same report, so
    // cells and items must keep the same order.
    const flagToken = (cell: Node, index: number) =>
      TTBgItem.Show(cell, report.Items[index], report.Data[4], report.Data[5]);
    this.showRewards(report.Items, LADDERS.includes(report.FBType) ? flagToken : undefined);
    // Rewards need both conditions: a report with items still hides them when the rank information
    // is off.
    this.rewards.active = data.isShowRankInfo && report.Items.length > 0;
    // With `Star` 2, the stars at index 0 and 1 light up and the rest go dark. At 0 the line below
    // hides their holder too, which needs at least one entry in `stars`.
    for (const [index, star] of this.stars.entries()) star.active = index < report.Star;
    (this.stars[0].parent as Node).active = report.Star > 0;
    this.desRichText.string = data.desStr;
    // The text and the rank block exclude each other, both steered by `isShowRankInfo`.
    this.desRichText.node.active = !data.isShowRankInfo;
    this.node_arena.active = data.isShowRankInfo;

    const { lines, score } = rankLines(report);
    // Each returned line needs a node at the same index, so `lines` must hold at least as many
    // nodes as `rankLines` returns.
    for (const [index, line] of lines.entries()) this.showLine(this.lines[index], line);
    // A report without a score hides this block; the labels below then hold 0 and +0, unseen.
    this.NodeScore.active = data.isShowRankInfo && Boolean(score);
    this.LabScore.string = String(score?.total ?? 0);
    this.LabAdd.string = `+${score?.gain ?? 0}`;

    this.fitFrame(data.titleAniRes);
    this.countDown(data.btnConfirm, data.timeNum, 1);
  }

  /**
   * Runs however the panel goes away, so the callback and the family event do not depend on
   * `leave`.
   */
  override onDestroy(): void {
    this.pData.onDestroyCallBack?.();
    if (this.pData.dataInfo.FBType === BATTLE_TYPE.Family_Fight) E.I.onE(EId.On_FamGt_Rst);
  }

  /**
   * The shared leaving steps come before the caller's callback, so the callback runs after the
   * fight has been dealt with.
   */
  protected leave(): void {
    const { endsFight, isReport, dataInfo, onCloseCallBack } = this.pData;
    if (isReport) Report.I.SendDelay(ReportEnum.BatResult_close);
    if (endsFight) leaveResult(dataInfo);
    onCloseCallBack?.();
  }

  private showLine(node: Node, { caption, value, change }: RankLine): void {
    node.need('caption', Label).string = caption;
    node.need('value', Label).string = value;
    // Only the sign counts: above 0 gives the rising arrow and colour, below 0 the falling ones.
    // At 0, or without a change, the arrow is hidden and the text keeps its colour.
    const way = change?.way ?? 0;
    const text = node.need('change', Label);
    text.string = change?.text ?? '';
    if (way) text.node.color = way > 0 ? this.color_g : this.color_r;
    const arrow = node.need('arrow');
    arrow.active = way !== 0;
    if (way) setSprite(arrow.$Sprite, `i/com/g/img_${way > 0 ? 'tigao' : 'jiangdi'}`);
  }
}
