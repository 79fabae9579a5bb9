/*
 * Chooses by the kind of a fight which plates lie over it, and keeps them up to date while it
 * runs. `showPlates` sets them up, `showRound` and `showLadderBars` update them, and `hidePlates`
 * takes them down. `fightRepot` is read apart from the report handed to `showPlates`: it supplies
 * the round limit and tells the immunity tip which fight it belongs to, so it must be set
 * beforehand. The playback flag has to be in place by then too, because it is read just there.
 */
import { act, Label, type Node, type ProgressBar, RichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { S2CBattlefieldReport } from '#types/proto';
import { isLadder } from './play/Series';
import { BOSS_POS, ROLE_POS } from './seats';
import { spawn } from './shows/spawn';

const T = BATTLE_TYPE;
const DUELS = [
  T.FieldBoosPVP,
  T.Nine_DayPVP,
  T.GangWarPVP,
  T.CrossBossPVP,
  T.worldBoss_PVP,
  T.homeBoss_PVP,
  T.sect_PVP,
  T.JJC,
  T.YJZD_PVP,
  T.WZZB,
  T.QieCuo,
  T.Zszz_Jifen,
  T.Zszz_Taotai,
];
const WITHOUT_ROUNDS = [T.CATCH_PET, T.PlotFight, T.STAGE_MONSTER];
const IMMUNITY = { name: 'BufTp2', prefab: 'p/m/main/BufTp2', order: 50, seasonText: 20303, ladderText: 20607 };

const isSeasonal = (kind: number) => kind === T.Zszz_Jifen || kind === T.Zszz_Taotai;

/** The layer of `SceneBattle` that lies over the field: round, names, ladder bars and immunity marks. */
export class BattlePlates extends CmpBse {
  NodeRound!: Node;
  roundText!: Label;
  /** The exit of a preview fight and its tip, which the previewing feature shows and hides. */
  slExit!: Node;
  slTips!: Node;
  vsName!: Node;
  vsTTName!: Node;
  TT_ProLeft!: ProgressBar;
  TT_ProRight!: ProgressBar;
  zszzBuffL!: Node;
  zszzBuffR!: Node;
  BtnZsExit!: Node;

  fightRepot: S2CBattlefieldReport | null = null;
  isZszzPlayBack = false;

  setZszzPlayBack(isPlayBack: boolean): void {
    this.isZszzPlayBack = isPlayBack;
  }

  override onLoad(): void {
    this.slExit.active = this.slTips.active = false;
    for (const mark of [this.zszzBuffL, this.zszzBuffR]) UIMgr.I.clk(mark, this.explainImmunity, this);
    this.hidePlates();
  }

  protected showPlates(report: S2CBattlefieldReport): void {
    const kind = report.T;
    if (DUELS.includes(kind)) this.showNames(this.vsName, report);
    if (isLadder(kind)) this.setTianTiUserInfo(report);
    this.BtnZsExit.active = this.isZszzPlayBack && isSeasonal(kind);
    this.NodeRound.active = !WITHOUT_ROUNDS.includes(kind);
    // Written without `showRound`, so the first round appears without the pop.
    this.writeRound(1);
    this.zszzBuff(isSeasonal(kind) || isLadder(kind));
  }

  protected hidePlates(): void {
    for (const plate of [this.NodeRound, this.vsName, this.vsTTName, this.BtnZsExit]) plate.active = false;
    // The tip hangs in the fight UI and not below this node, so it has to be found by its name and
    // removed separately.
    GmMgr.current?.fightUI.getChildByName(IMMUNITY.name)?.destroy();
  }

  protected showRound(round: number): void {
    const { node } = this.roundText;
    this.writeRound(round);
    // A round that follows within 0.25 seconds would else leave two scalings running on the same
    // label.
    node.stopAllActions();
    node.scale = 1.35;
    node.runAction(act.scaleTo(0.25, 1, 'backOut'));
  }

  protected showLadderBars({ mine, enemy }: { mine: number; enemy: number }): void {
    for (const [bar, share] of [
      [this.TT_ProRight, mine],
      [this.TT_ProLeft, enemy],
    ] as const) {
      bar.progress = share;
      // Rounded down, so 0.999 reads 99% and a share just short of full does not pass for 100%.
      bar.node.need('Label', Label).string = `${Math.floor(share * 100)}%`;
    }
  }

  private writeRound(round: number): void {
    const most = this.fightRepot?.M;
    // With a limit of 20, round 3 reads `第3/20回合`; without a report, or with a limit of 0, it
    // reads `第3回合`.
    this.roundText.string = `第${round}${most ? `/${most}` : ''}回合`;
  }

  private setTianTiUserInfo(report: S2CBattlefieldReport): void {
    this.showNames(this.vsTTName, report);
  }

  private showNames(plate: Node, { U }: S2CBattlefieldReport): void {
    const [enemy, own] = [BOSS_POS, ROLE_POS].map((seat) => U.find(({ P }) => P === seat));
    // A plate needs both sides. If either seat is empty it stays as it was, which after
    // `hidePlates` is hidden.
    if (!enemy || !own) return;
    plate.active = true;
    plate.need('LabelLeft', Label).string = RoleM.I.GetUser(enemy).getAreaNick2();
    plate.need('LabelRight', Label).string = RoleM.I.GetUser(own).getAreaNick2();
  }

  private zszzBuff(isImmune: boolean): void {
    const frames = ['NodeB1', 'NodeB2'].map((name) => this.NodeRound.need(name));
    for (const node of [...frames, this.zszzBuffL, this.zszzBuffR]) node.active = isImmune;
  }

  private explainImmunity(): void {
    const report = this.fightRepot;
    const layer = GmMgr.I.fightUI;
    spawn(IMMUNITY.prefab, this.node, (tip) => {
      // By the time the prefab is there, another fight may be on, or an earlier tap may have put a
      // tip up. Such a latecomer is destroyed, so the layer gets no second tip and none for a past
      // report.
      if (!report || report !== this.fightRepot || layer.getChildByName(IMMUNITY.name)) {
        tip.destroy();
        return;
      }
      const textId = isLadder(report.T) ? IMMUNITY.ladderText : IMMUNITY.seasonText;
      tip.need('SpriteBg/Node1/Label', Label).string = '无视压制';
      tip.need('SpriteBg/Node2', RichText).string = Config.I.Cfg_ClientMsg_Data[textId]?.MSG ?? '';
      tip.need('img_black').on('touchend', () => tip.destroy());
      layer.addChild(tip, IMMUNITY.order, IMMUNITY.name);
    });
  }
}
