import type { Node } from '#engine';
import { act, guarded, instantiate, type Prefab } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadPrefab, maxTry } from '#m/ui/createUi';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import type { ItemData, S2CPrizeReport } from '#types/proto';
import { BatJJCData } from './BatJJCData';
import { BatM } from './BatM';
import { BatRtL } from './BatRtL';
import {
  BattleType,
  DOMAIN_FIGHTS,
  LOSS_KINDS,
  Outcome,
  PANEL_TEXTS,
  type PanelTexts,
  ROUTE,
  STAGE_LIKE_FIGHTS,
  SWEEP_KINDS,
  WIN_KINDS,
} from './kinds';
import { ResultPlugs } from './ResultPlugs';

export { BattleType };

type Prize = S2CPrizeReport;

const CURRENCIES = [1, 2, 3, 4];
const MONSTER_DELAY_SECONDS = 0.1;
const FRAME_SIZE = { width: 720, height: 500 };
/** Their panels tell more than a prize. */
const ITEMLESS_WINS: readonly (BattleType | undefined)[] = [BattleType.SuccFieldBoss, BattleType.SuccWZZB];

const isWin = (outcome: Outcome) => outcome === Outcome.win || outcome === Outcome.quickWin;

/** The dispatcher of fight results: chooses the panel that fits the kind of fight and its outcome, and opens it. */
export class BatRst implements PanelTexts {
  static get I(): BatRst {
    return single(BatRst);
  }

  /** Shows the kept prize report, or this one when none is kept. */
  static show(report: Prize | null | undefined): void {
    if (!report) return;
    const shown = BatRtL.I.getReward() ?? report;
    BatRtL.I.open(shown);
    const step = () => {
      if (BatRst.hasPanel(report.FBType, report.Type)) return BatRst.I.initT(shown);
      E.I.onE(EId.On_FightEnd_NoShowPanel);
      BatRtL.I.finish(shown);
    };
    const delay = report.FBType === BATTLE_TYPE.STAGE_MONSTER ? MONSTER_DELAY_SECONDS : 0;
    GmMgr.I.tipsUI.runAction(act.sequence(act.wait(delay), act.call(step)));
  }

  /** False when the fight scene's row asks for no panel after that outcome. */
  static hasPanel(battleType: number, outcome: Outcome): boolean {
    if ([BATTLE_TYPE.SSS_Custom, BATTLE_TYPE.CATCH_PET].includes(battleType)) return true;
    const codes = Config.I.getFightSceneReport(battleType);
    if (outcome === Outcome.loss) return codes.FightReportFail !== 0;
    return !isWin(outcome) || codes.FightReportWin !== 0;
  }

  battleType = BattleType.default;
  FBType = 0;
  /** Seconds until a panel closes itself. */
  timeNum = 6;
  aimPrefabName = '';
  str_btnConfirm = '';
  str_title = '';
  str_titleBg = '';
  str_titleSpriteName = '';

  initT(report: Prize): void {
    this.sortItem(report);
    const found = this.sureAimType(report);
    this.aimPrefabName = '';
    if (DOMAIN_FIGHTS.includes(report.FBType) && (ShenYM.I.isNeedGuide || ShenYM.I.isNeedGuideNY)) {
      BatRtL.I.finish(report);
      return;
    }
    const kind = report.FBType === BATTLE_TYPE.SSS_Custom ? BattleType.SuccCommon : found;
    this.initBaseInfo(kind, report.FightNick);
    const fight = BatM.I._fightData;
    this.route(report, kind, fight?.Idx === report.Idx ? fight.OverRoundType : 0);
  }

  /** Also plays the outcome's sound. */
  sureAimType(report: Prize): BattleType {
    if (report.Type === Outcome.loss) AudEng.I.playEffectMusic(AudioEffectUri.effect22);
    else if (report.Type in Outcome) AudEng.I.playEffectMusic(AudioEffectUri.effect21);
    this.FBType = report.FBType;
    this.battleType = kindOf(report) ?? BattleType.default;
    return this.battleType;
  }

  /** The currencies first, then the rest by falling quality. */
  sortItem(report: Prize): void {
    const sorted = [...(report.Items ?? [])].sort(this.compareItem);
    report.Items = [
      ...CURRENCIES.flatMap((id) => sorted.filter(({ IId }) => IId === id)),
      ...sorted.filter(({ IId }) => !CURRENCIES.includes(IId)),
    ];
  }

  compareItem(a: ItemData, b: ItemData): number {
    const [first, second] = [a, b].map(({ IId }) => Config.I.GetCfgItem(IId));
    return first && second ? second.Quality - first.Quality : 0;
  }

  initBaseInfo(kind: BattleType, fightNick = ''): void {
    Object.assign(this, PANEL_TEXTS.find(([kinds]) => kinds.includes(kind))?.[1]);
    if (kind === BattleType.GodSuc && fightNick) this.str_title = this.str_titleSpriteName;
  }

  shwFal(report: Prize, overRound: number): void {
    this.openPanel('BatGKF', Views.BatGKF, report, (panel) => panel.showData(report.FBType, overRound));
  }

  shwResult(report: Prize, overRound: number): void {
    this.openPanel('BatGKS', Views.BatGKS, report, (panel) => panel.showData(report.FBType, overRound, report.Data));
  }

  plyZooPan(report: Prize): void {
    this.showLast(report, 0);
  }

  showStageWin(report: Prize): void {
    this.openPanel('BatGKW', Views.BatGKW, report, (panel) => panel.show(report));
  }

  private route(report: Prize, kind: BattleType, overRound: number): void {
    const route = this.aimPrefabName;
    const showOwn = ResultPlugs.I.panels[report.FBType];
    if (showOwn) showOwn(report, overRound);
    else if (route === ROUTE.failure) this.shwFal(report, overRound);
    else if (route === ROUTE.success) this.showSuccess(report, overRound);
    else if (kind === BattleType.Zoo206) this.showCatch(report);
    else if (route === ROUTE.arena) this.showRanks(report, kind, overRound);
    else if (route === ROUTE.kingContest) this.showStars(report, kind, overRound);
    else this.showLast(report, overRound);
  }

  private showRanks(report: Prize, kind: BattleType, overRound: number): void {
    const data = new BatJJCData().initBat(report, kind);
    loadFor(report, ROUTE.arena, () => Views.BatJJC.Show(data, overRound));
  }

  private showStars(report: Prize, kind: BattleType, overRound: number): void {
    const isWon = kind === BattleType.SuccWZZB;
    loadFor(report, ROUTE.kingContest, () => Views.BatRWZ.Show(report, overRound, isWon));
  }

  private showLast(report: Prize, overRound: number): void {
    const show = ResultPlugs.I.lastPanels[report.FBType];
    if (show) show(report, overRound);
    else BatRtL.I.finish(report);
  }

  private showSuccess(report: Prize, overRound: number): void {
    if (!STAGE_LIKE_FIGHTS.includes(report.FBType) || report.Type === Outcome.sweep) this.showPlain(report);
    else if (report.Type === Outcome.win) this.showStageWin(report);
    else if (report.Type === Outcome.loss) this.shwFal(report, overRound);
    else BatRtL.I.finish(report);
  }

  private showCatch(report: Prize): void {
    if (report.FightNick || RoleM.I.d.SectPastureAuto) this.showStageWin(report);
    else this.plyZooPan(report);
  }

  private showPlain(report: Prize): void {
    const options = { prefabName: ROUTE.success, size: FRAME_SIZE, btnType: MsgBoxBtnType.Close };
    loadFor(report, ROUTE.success, () => UIMgr.I.showWindowFrameSE(options, report));
  }

  private openPanel<Panel extends { dataInfo: Prize | null }>(
    name: string,
    view: { of(node: Node): Panel | null },
    report: Prize,
    fill: (panel: Panel) => void,
  ): void {
    const arrived = (prefab: Prefab) => {
      const node = instantiate(prefab);
      const panel = view.of(node)!;
      panel.dataInfo = report;
      BatRtL.I.finishWith(node, report);
      GmMgr.I.SetParent(node, GmMgr.I.topUI);
      guarded(name, () => fill(panel));
    };
    loadFor(report, `p/com/batRst/${name}`, arrived);
  }
}

/** A panel that cannot be had must not cost the prize or stop the stage line. */
export function loadFor(report: Prize, path: string, arrived: (prefab: Prefab) => void): void {
  loadPrefab(path, maxTry, arrived, () => BatRtL.I.finish(report));
}

function kindOf({ FBType, Type, Items }: Prize): BattleType | undefined {
  const codes = Config.I.getFightSceneReport(FBType);
  if (isWin(Type)) {
    if (FBType === BATTLE_TYPE.Zoo_PVE) return BattleType.Zoo206;
    const kind = WIN_KINDS[codes.FightReportWin];
    return Items?.length || ITEMLESS_WINS.includes(kind) ? kind : BattleType.EndCommon;
  }
  if (Type === Outcome.loss) {
    const kind = LOSS_KINDS[codes.FightReportFail];
    return kind === BattleType.FailRecharge && FBType === BATTLE_TYPE.FieldBoss ? BattleType.FieldBossEnd : kind;
  }
  return Type === Outcome.sweep ? SWEEP_KINDS[codes.FightReportSweep] : undefined;
}
