import { Label, type Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { RHead } from '#s/com/RHead';
import { OwnExit } from '#s/com/SceQut';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { goForMonster, instanceType, monsterOnMap, standStill } from '#s/m/boss/roleInScene';
import { SceneBossInfo } from '#s/m/boss/SceneBossInfo';
import type { BosBlg } from '#s/m/boss/v/com/BosBlg';
import { flash } from '#s/uts/flash';
import { loopOn } from '#s/uts/loopingSheet';
import { ProtoId } from '#types/proto';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { fullName } from '../../../texts';
import { TRIAL_BOSS } from '../../ids';
import { AllyFigures } from './AllyFigures';
import { PasRwd } from './PasRwd';

const PAUSE = 3;
const NICK_LENGTH = 12;

const isInTrial = () => instanceType() === OwnExit.SectActivity;
const summonCost = () => String2Item(Config.I.Cfg_Config_Sect_Data.GodAnimalInviteNeedNum);

/** The controls on the map of the god-beast trial. The lobby hides them in fights, and keeps them afterwards. */
export class SSTest extends CmpBse {
  bossPanel!: BosBlg;
  panel!: Node;
  btnUnfold!: Node;
  layer!: Label;
  passes!: Label;
  strength!: Label;
  firstPasser!: Node;
  firstHead!: RHead;
  firstName!: Label;
  firstPower!: Label;
  firstPrize!: Node;
  prizeCell!: BgItem;
  summoning!: Node;
  btnSummon!: Sprite;
  summonLight!: Node;
  summonTip!: Sprite;
  costIcon!: Sprite;
  costNum!: Label;
  allies!: Node;
  autoLight!: Node;
  autoText!: Label;
  pause!: Label;
  /** Above the beast after a won fight, and over all once the last layer is passed. */
  hit!: Node;
  triumph!: Node;
  curFlr = 0;
  aFgtF = false;
  /** 0: the summon button may be used. */
  btnC_State = 1;

  private readonly figures = new AllyFigures();
  private secondsLeft = 0;
  private hadAllies = false;
  private wasDone = false;

  private get isDone(): boolean {
    return RoleM.I.d.SectGodAnimalChallenge >= SectM.I.trial.getSSFreshData().length;
  }

  override onLoad(): void {
    const passed = RoleM.I.getAttrEId('SectGodAnimalChallenge');
    this.addEach([EId.On_InitMonsterToMap, EId.On_S2CSectGodAnimalData, EId.On_SS_GAPdata, passed], this.uptUI);
    this.addE(EId.On_FIGHT_REAL_END, this.fgtRst);
    this.addE(EId.On_FightResult_Close, this.goOn);
    // A refused challenge has no result.
    E.I.hear(ProtoId.S2CFightRefused_ID, () => this.aFgtF && this.wait(PAUSE), this);
    this.addE(EId.On_ClickSceneBossInfoHead, () => isInTrial() && goForMonster());
    this.addE(EId.On_Click_Ground, (byPlayer) => byPlayer && this.setAuto(false));
    this.addE(EId.On_OutBossScene, () => isInTrial() && this.leave());
    this.bossPanel.onPreview = () => PasRwd.Show(this.bossPanel);
    this.wasDone = this.isDone;
    loopOn(this.autoLight, 'e/boss/ui_6121');
    loopOn(this.summonLight, 'e/boss/ui_8065');
    this.setAuto(false);
  }

  override onEnable(): void {
    if (isInTrial()) SectN.I.cSGAPD();
    this.uptUI();
  }

  override onDisable(): void {
    if (!isInTrial()) this.setAuto(false);
  }

  override uptPerS(): void {
    if (!this.secondsLeft) return;
    this.wait(this.secondsLeft - 1);
    if (!this.secondsLeft) this.nextFight();
  }

  uptUI(): void {
    if (!isInTrial()) return;
    const data = SectM.I.trial.getGASPData();
    const { ShowFirstPrize = '', ShowPrize = '' } = SectM.I.trial.gCfgSGAR(data.Num) ?? {};
    const weak = SectM.I.trial.weakening(data.PassNum) ?? 0;
    const prize = String2Item(ShowFirstPrize);
    const cost = summonCost();
    this.curFlr = data.Num;
    this.layer.string = `第${data.Num}重`;
    this.passes.string = `通过人数：${data.PassNum}`;
    this.strength.string = `神兽实力：${weak ? `${100 - weak}%` : '满属性'}`;
    this.firstPasser.active = data.PassNum > 0;
    this.firstPrize.active = !data.PassNum;
    if (data.PassNum) this.firstHead.HdOtherS(data.Head, data.HeadFrame);
    else this.prizeCell.fill({ IId: prize.id, N: prize.num }, { needName: false });
    this.firstName.string = fullName(data);
    this.firstPower.string = `战：${ConvertNum(data.Fv)}`;
    this.bossPanel.sRwd(ShowFirstPrize, ShowPrize);
    this.bossPanel.uptUI(
      new SceneBossInfo({
        InstanceType: OwnExit.SectActivity,
        BossId: TRIAL_BOSS,
        Hp: this.isDone ? 0 : 100,
        MHp: 100,
      }),
    );
    setItemIcon(this.costIcon, cost.id, true);
    PriceTag.Show(this.costNum, cost.id, cost.num);
    this.upInv();
  }

  upInv(): void {
    const { trialAllies } = SectM.I.trial;
    const hasAllies = trialAllies.length > 0;
    const isPassed = SectM.I.trial.getGASPData().PassNum > 0;
    this.btnC_State = Number(hasAllies || !isPassed);
    this.summoning.active = !this.isDone;
    SetGrey(this.btnSummon.node, this.btnC_State === 1);
    this.summonLight.active = !this.btnSummon.grey;
    this.summonTip.node.active = !hasAllies;
    setSprite(this.summonTip, `i/m/sect/img_zhaohuantishi${isPassed ? 2 : 3}`);
    this.allies.active = isPassed && hasAllies && !this.isDone;
    const people = [RoleM.I, ...trialAllies.map((ally) => RoleM.I.GetUser(ally))];
    for (const [at, card] of this.allies.children.entries()) {
      const who = people[at]?.d;
      card.getComponentsInChildren(RHead)[0]?.HdOtherS(who?.Show_Head ?? 0, who?.Show_HeadFrame ?? 0);
      card.need('nick', Label).string = who
        ? WorldStrFormat(who.WorldName) + strClp(who.Nick, NICK_LENGTH)
        : '虚位以待';
    }
    this.figures.show(trialAllies, monsterOnMap());
    if (hasAllies && !this.hadAllies) {
      this.setAuto(true);
      this.wait(PAUSE);
    }
    this.hadAllies = hasAllies;
  }

  fgtRst(win: number): void {
    if (isInTrial() && win > 0) this.pBbAnim();
  }

  autoFgt(): void {
    if (this.isDone && !this.aFgtF) MsgToast.Show('已通过所有试炼');
    this.setAuto(!this.aFgtF);
    if (this.aFgtF) this.nextFight();
    else standStill();
  }

  summon(): void {
    if (this.btnC_State || !this.curFlr) return;
    if (ensure(summonCost())) SectN.I.cGAI();
  }

  askToLeave(): void {
    MsgBox.Ask('是否确认离开神兽试炼场景？', () => this.leave(), { cross: true });
  }

  fold(): void {
    this.panel.active = !this.panel.active;
    this.btnUnfold.active = !this.panel.active;
  }

  private leave(): void {
    this.setAuto(false);
    SectN.I.cOutAct();
  }

  private setAuto(on: boolean): void {
    this.aFgtF = this.autoLight.active = on;
    this.autoText.string = on ? '停止战斗' : '自动战斗';
    this.wait(0);
  }

  private wait(seconds: number): void {
    this.secondsLeft = seconds;
    this.pause.string = seconds ? `${seconds}秒` : '';
  }

  /** The result has gone, under which nobody could stop the next fight, or see the triumph. */
  private goOn(): void {
    if (this.aFgtF) this.wait(PAUSE);
    if (this.isDone && !this.wasDone) this.pBAnim();
    this.wasDone = this.isDone;
  }

  private nextFight(): void {
    if (!isInTrial() || this.isDone) this.setAuto(false);
    else if (!goForMonster()) this.wait(1);
  }

  private pBbAnim(): void {
    const beast = monsterOnMap();
    if (!beast) return;
    const { x, y } = this.node.toLocal(beast.toWorld());
    this.hit.setPosition(x, y + 100);
    flash(this.hit, 'e/sect/ui_6415');
  }

  private pBAnim(): void {
    AiaCfg.I.showEffect('e/sect/ui_6419', this.triumph, 'loop', () => {
      AiaCfg.I.showEffect('e/sect/ui_6416', this.triumph, 'loop');
      this.after(1600, () => this.triumph.clearChildren());
    });
  }
}
