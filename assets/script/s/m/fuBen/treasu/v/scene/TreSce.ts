import { act, instantiate, Label, type Node, type ProgressBar, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { List } from '#m/cmp/List';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { gEnoughColor } from '#m/uts/colors';
import { randomNum } from '#m/uts/numbers';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { goOnAfterLostLine } from '#s/com/fights/afterLostLine';
import { BgItem } from '#s/com/item/BgItem';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { flash } from '#s/uts/flash';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type { S2CBattlefieldReport, S2CDigTreasure, S2CGetDigTreasurePoint } from '#types/proto';
import { DIG_SCENES, Dig_Type } from '../../../ids';
import { TreaM } from '../../TreaM';
import { TreaN } from '../../TreaN';

enum Step {
  idle,
  askingPoint,
  walking,
  digging,
  /** The item is spent: from here on a dig cannot be called off. */
  awaitingResult,
  guarded,
}

const SCENE_NAMES = ['上仙别院', '聚灵幽谷', '圣宝仙山'];
const SCENE_RANKS = ['低级', '中级', '高级'];
const DIG_SECONDS = 1.5;
const SHOW_MS = 800;
const GUARDIAN_MS = 1200;
const SCATTER = 80;

const toast = (text: string) => MsgToast.ShowWithColor(text);

/** The controls on the maps of the treasure dig, and the dig itself: ask for a point, walk there, dig, show the find. */
export class TreSce extends CmpBse {
  sceneName!: Label;
  arrow!: Node;
  scenePanel!: Node;
  sceneButtons: Node[] = [];
  spade!: BgItem;
  have!: Label;
  need!: Label;
  digDot!: Node;
  autoMark!: Node;
  progressGroup!: Node;
  bar!: ProgressBar;
  percent!: Label;
  effect!: Node;
  prizeNode!: Node;
  flyingCell!: Node;
  togpos!: Node;
  list!: List;
  noPrizes!: Node;

  private step = Step.idle;
  private AutoWb = false;
  private point: Vec2 = v2(0, 0);
  private elapsed = 0;
  private challenge: TimerHandle | undefined;

  private get sceneId(): number {
    return TreaM.I.TreaId;
  }

  private get otherScenes(): number[] {
    return DIG_SCENES.filter((id) => id !== this.sceneId).reverse();
  }

  override start(): void {
    this.addE(EId.On_Trea_Point, this.WBXL);
    this.addE(EId.On_MOVE_END, this.WBXLEND);
    this.addE(EId.On_Trea_Dig, this.WBEND);
    this.addE(EId.On_MonsterEnterMap, this.MtEMp);
    this.addE(EId.On_Bag_Item_Change, this.ItmS);
    this.addE(EId.On_Trea_Fight, this.CntS);
    this.addE(EId.On_Trea_Join, this.datChange);
    this.addE(EId.On_Trea_Leave, this.stopAll);
    this.addE(EId.On_Trea_Refused, this.refused);
    this.addE(EId.On_FightResult_Close, this.afterFight);
    this.addE(EId.On_Click_Ground, this.CelAut);
    for (const [at, button] of this.sceneButtons.entries())
      UIMgr.I.clk(button, () => this.switchTo(this.otherScenes[at]), this);
    const resumes = TreaM.I.IsCominFit && TreaM.I.AutoTrea;
    this.datChange();
    if (resumes) this.toggleAuto();
    goOnAfterLostLine(
      this,
      () => this.AutoWb,
      () => this.toggleAuto(),
    );
  }

  override onDestroy(): void {
    this.goTo(Step.idle);
  }

  override update(dt: number): void {
    if (this.step !== Step.digging) return;
    this.elapsed += dt;
    this.bar.progress = Math.min(1, this.elapsed / DIG_SECONDS);
    this.percent.string = `${Math.ceil(100 * this.bar.progress)}%`;
    if (this.elapsed <= DIG_SECONDS) return;
    this.goTo(Step.awaitingResult);
    TreaN.I.CSDigTrea(this.sceneId, this.point.x, this.point.y);
  }

  dig(): void {
    if (this.step !== Step.idle) return;
    if (TreaM.I.canDig(this.sceneId)) this.WBLC();
    else showSources(TreaM.I.getSItemD(this.sceneId).treaItem?.NeedItemId ?? 0);
  }

  toggleAuto(): void {
    this.setAuto(!this.AutoWb);
    if (this.AutoWb) {
      this.Auto();
    } else if (this.step === Step.askingPoint || this.step === Step.walking) {
      this.goTo(Step.idle);
      MapMove.I.moveStop();
    }
  }

  togglePanel(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.showPanel(!this.scenePanel.active));
  }

  leave(): void {
    this.CelAut();
    const name = TreaM.I.getSItemD(this.sceneId).treaItem?.Name ?? '';
    const func = () => (TreaM.I.IsTrea ? toast('正在挖宝中...') : TreaN.I.CSTreaLeave(this.sceneId));
    MsgBox.Ask(`<color=#8d5d2c>确定离开${name}吗？</c>`, func);
  }

  renderPrize(item: Node, index: number): void {
    BgItem.of(item)?.fill(TreaM.I.getAllPrize()[index], { needName: false });
  }

  private goTo(step: Step): void {
    if (this.step === Step.digging) MapMove.I.meRole?.marks.HTreaS();
    this.step = step;
    TreaM.I.IsTrea = step !== Step.idle;
    if (!this.isValid) return;
    this.elapsed = 0;
    this.progressGroup.active = step === Step.digging;
  }

  private setAuto(on: boolean): void {
    this.AutoWb = this.autoMark.active = on;
    TreaM.I.IsCominFit = TreaM.I.AutoTrea = false;
  }

  private stopAll(): void {
    this.cancel(this.challenge);
    this.setAuto(false);
    this.goTo(Step.idle);
  }

  /** Ends automatic digging, and a dig that has cost nothing yet. */
  private CelAut(): void {
    this.setAuto(false);
    if (this.step < Step.awaitingResult) this.goTo(Step.idle);
  }

  private Auto(): void {
    if (!this.AutoWb) return;
    if (TreaM.I.canDig(this.sceneId)) {
      if (this.step === Step.idle) this.WBLC();
      return;
    }
    this.setAuto(false);
    toast(`${TreaM.I.getSItemD(this.sceneId).ItemD?.Name ?? ''}不足,无法自动挖宝`);
  }

  private WBLC(): void {
    this.goTo(Step.askingPoint);
    TreaN.I.CSGetTreaPoint(this.sceneId);
  }

  private WBXL({ X, Y }: S2CGetDigTreasurePoint): void {
    if (this.step !== Step.askingPoint) return;
    this.point = v2(X, Y);
    this.goTo(Step.walking);
    E.I.onE(EId.On_SET_ROLE_MOVE, this.point);
  }

  private WBXLEND(): void {
    if (this.step !== Step.walking) return;
    this.goTo(Step.digging);
    MapMove.I.meRole?.marks.TreaS();
  }

  private WBEND({ DigType, Data }: S2CDigTreasure): void {
    this.goTo(DigType === Dig_Type.Dig_Monster ? Step.guarded : Step.idle);
    if (DigType === Dig_Type.Dig_Monster) {
      toast(TreaM.I.getDigMonsterTips());
      flash(this.effect, 'e/fuben/ui_6421');
      // It may have come before this reply.
      this.meetGuardian();
    } else if (DigType === Dig_Type.Dig_Null) {
      toast('空空如也...');
      this.Auto();
    } else {
      loopOn(this.effect, `e/fuben/ui_${DigType === Dig_Type.Dig_Sp ? 6424 : 6423}`);
      this.after(SHOW_MS, () => {
        emptyHolder(this.effect);
        for (const item of Data) this.fly(item);
        this.Auto();
      });
    }
  }

  /** Over a slow line the server knows of a team's fight first: the guardian waits. */
  private refused(): void {
    if (this.step === Step.guarded && RoleM.I.isFighting) this.meetGuardian();
    else this.stopAll();
  }

  private meetGuardian(): void {
    const guardian = [...MapMgr.I.mapAllMonster.values()].at(-1);
    if (guardian) this.MtEMp(guardian);
  }

  private MtEMp(monster: AiaPly): void {
    if (this.step !== Step.guarded) return;
    const id = monster.roleModel.userID;
    this.cancel(this.challenge);
    this.challenge = this.after(GUARDIAN_MS, () => {
      // A team's fight has taken the role away.
      if (RoleM.I.isFighting) {
        this.MtEMp(monster);
        return;
      }
      TreaM.I.IsCominFit = true;
      TreaM.I.AutoTrea = this.AutoWb;
      TreaN.I.CSDigTreaFight(this.sceneId, id);
    });
  }

  private afterFight(report?: S2CBattlefieldReport | null): void {
    if (this.step !== Step.guarded || report?.T !== BATTLE_TYPE.FB_Treasure) return;
    TreaM.I.IsCominFit = false;
    this.goTo(Step.idle);
    this.Auto();
  }

  private fly(item: { IId: number; N: number }): void {
    const cell = instantiate(this.flyingCell);
    const goal = {
      x: this.togpos.x - this.prizeNode.x,
      y: this.togpos.y + (this.togpos.parent?.y ?? 0) - this.prizeNode.y,
    };
    const land = () => {
      flash(this.togpos, 'e/com/ui_6032');
      cell.destroy();
    };
    cell.active = true;
    this.prizeNode.addChild(cell);
    BgItem.of(cell)?.fill(item, { needLink: false, needName: false });
    cell.runAction(
      act.sequence(
        act.moveTo(0.5, randomNum(-SCATTER, SCATTER), randomNum(-SCATTER, SCATTER)),
        act.call(() => this.CntS()),
        act.wait(randomNum(10, 30) / 100),
        act.parallel(act.moveTo(0.25, goal.x, goal.y, 'sineIn'), act.scaleTo(0.25, 0.3)),
        act.call(land),
      ),
    );
  }

  private switchTo(sceneId: number): void {
    if (this.AutoWb) {
      toast('取消自动挖宝可切换场景');
      return;
    }
    this.CelAut();
    this.showPanel(false);
    TreaN.I.CSTreaEnter(sceneId);
  }

  private showPanel(isShown: boolean): void {
    this.scenePanel.active = isShown;
    this.arrow.angle = isShown ? 180 : 0;
  }

  private datChange(): void {
    this.stopAll();
    this.sceneName.string = SCENE_NAMES[this.sceneId - 1] ?? '';
    for (const [at, id] of this.otherScenes.entries())
      this.sceneButtons[at].need('Label', Label).string = `${SCENE_NAMES[id - 1]}·${SCENE_RANKS[id - 1]}`;
    this.ItmS();
    this.CntS();
  }

  private ItmS(): void {
    const { treaItem, haveNum } = TreaM.I.getSItemD(this.sceneId);
    this.spade.fill({ IId: treaItem?.NeedItemId ?? 0, N: 0 }, { needName: false, needNum: false });
    this.have.string = String(haveNum);
    this.need.string = `/${treaItem?.NeedNum ?? 0}`;
    this.digDot.active = TreaM.I.canDig(this.sceneId);
    this.have.node.color = gEnoughColor(this.digDot.active);
  }

  private CntS(): void {
    const { length } = TreaM.I.getAllPrize();
    this.list.numItems = length;
    this.noPrizes.active = length === 0;
  }
}
