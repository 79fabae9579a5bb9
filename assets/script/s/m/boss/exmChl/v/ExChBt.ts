import { act, type Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapType } from '#m/cfg/mapKinds';
import { MapMove } from '#m/map/MapMove';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { Tool } from '#m/uts/Tool';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import type { LimitFightRankData, S2CLimitFightRank } from '#types/proto';
import { askToLeave, monsterOnMap } from '../../roleInScene';
import { SceneBossInfo } from '../../SceneBossInfo';
import { BossSceBse } from '../../v/com/BossSceBse';
import { ExmChlM } from '../ExmChlM';
import { ExmChlN } from '../ExmChlN';
import { HurtRank } from '../ids';

const PASS_MS = 3000;

const nameOf = (row?: LimitFightRankData) => (row ? WorldStrFormat(row.World) + row.Nick : '虚位以待');

/** The bar of the extreme challenge's scene: the layer, its boss, the damage ranking and the challenge. */
export class ExChBt extends BossSceBse {
  layer!: Label;
  rankPanel!: Node;
  unfold!: Node;
  leaderHead!: RHead;
  leaderName!: Label;
  ownValue!: Label;
  ownPlace!: Label;
  rkNick: Label[] = [];
  rkFv: Label[] = [];
  allPassed!: Node;

  leaderUid = 0;
  showUptBosEff = false;
  showAllPassEff = false;
  /** From a challenge's request until its result is closed: effects would play unseen. */
  reqFgtSign = false;

  override onLoad(): void {
    this.initSuper(MapType.XYCM);
    this.BosBlgInst?.hideRwdBtn();
    this.addE(EId.On_S2CLimitFightRank, this.showDamage);
    this.addE(EId.On_S2CGetLimitFightData, this.refresh);
    this.addE(EId.On_C2SChallengeLimitFight, this.sendChallenge);
    this.addE(EId.On_nextAutoFight, this.hostNext);
    this.addEach([EId.On_AutoGameBackMap, EId.On_ExitCurrScene], () => this.leave());
    this.addE(EId.On_OutBossScene, this.leftScene);
    this._sceneReady();
  }

  challenge(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this._clkMstHead());
  }

  flip(): void {
    this.unfold.active = this.rankPanel.active;
    this.rankPanel.active = !this.unfold.active;
  }

  showLeaderCard(): void {
    showPlayer(this.leaderUid);
  }

  override uptPerS(): void {
    if (!MapMove.I.isMove) this.hostNext();
  }

  protected override clkExit(): void {
    askToLeave('是否确认离开降妖除魔场景？', () => this.leave(), { evenInFight: true });
  }

  protected override _sceneReady(): void {
    this.askForState();
    this.refresh();
    this.hostNext();
  }

  protected override _mstEnterMap(): void {
    this.playEffects();
  }

  protected override _clkMstHead(): void {
    const data = ExmChlM.I.currData;
    if (data?.IsPass) MsgToast.Show('已全部通关');
    else if (data?.Count) this.walkFgt();
    else ExmChlN.I.c_buyTInfo();
  }

  protected override _fgtRstClose(): void {
    this.reqFgtSign = false;
    this.askForState();
    this.playEffects();
  }

  private askForState(): void {
    ExmChlN.I.c_getDt();
    ExmChlN.I.c_hurtRank(HurtRank.scene);
  }

  private sendChallenge(): void {
    this.reqFgtSign = true;
    ExmChlN.I.c_challenge(() => this._fgtRstClose());
  }

  private hostNext(): void {
    const data = ExmChlM.I.currData;
    if (!this.isHere || !SetM.I.AutoHelperState || !data || this.reqFgtSign) return;
    if (data.Count && !data.IsPass) this.walkFgt();
    else this.leave(() => SetN.I.s_helpNext());
  }

  private leave(done?: () => void): void {
    if (this.isHere) ExmChlN.I.c_leave(done);
  }

  private leftScene(): void {
    this.reqFgtSign = this.showUptBosEff = this.showAllPassEff = this.allPassed.active = false;
    E.I.onE(EId.On_LobyUIBgActive, false);
  }

  private refresh(): void {
    const model = ExmChlM.I;
    const data = model.currData;
    if (!data) Tool.I.log('极限挑战数据异常');
    if (!data || !this.isHere) return;
    const { Layers, IsPass, BossHp: Hp, BossMaxHP: MHp } = data;
    if (!IsPass) model.hadPlayPassEff = false;
    this.showUptBosEff ||= model.currLayer !== Layers;
    this.showAllPassEff = IsPass > 0 && !model.hadPlayPassEff;
    model.currLayer = Layers;
    this.layer.string = `第${Layers}境`;
    this.uptBlgBos(new SceneBossInfo({ InstanceType: MapType.XYCM, BossId: model.stageCfg(Layers)?.BossId, Hp, MHp }));
    this.showDamage();
    this.playEffects();
  }

  private playEffects(): void {
    if (this.reqFgtSign) return;
    if (this.showUptBosEff) this.markBoss();
    if (!this.showAllPassEff) return;
    this.showAllPassEff = false;
    ExmChlM.I.hadPlayPassEff = this.allPassed.active = true;
    AiaCfg.I.showEffect('e/boss/allPassed', this.allPassed.need('glow'), 'loop');
    this.allPassed.scale = 0.3;
    this.allPassed.runAction(act.scaleTo(0.4, 1, 'backOut'));
    this.after(PASS_MS, () => (this.allPassed.active = false));
  }

  /** Waits for the boss, if that is not on the map yet. */
  private markBoss(): void {
    const bossId = ExmChlM.I.stageCfg(ExmChlM.I.currLayer)?.BossId;
    const boss = bossId ? monsterOnMap(bossId) : undefined;
    if (!boss?.parent) return;
    const mark = Object.assign(new Node('newBoss'), { x: boss.x, y: boss.y, scale: 2 });
    this.showUptBosEff = false;
    boss.parent.addChild(mark);
    AiaCfg.I.showEffect('e/fuben/ui_6421', mark, 'once', null, () => mark.destroy());
  }

  private showDamage(record?: S2CLimitFightRank): void {
    if (record && record.RankType !== HurtRank.scene) return;
    const { RankData = [], PlayerValue = 0, PlayerSort = 0 } = ExmChlM.I.getHurtDt(HurtRank.scene) ?? {};
    const leader = RankData.at(0);
    this.leaderUid = leader?.UserId ?? 0;
    this.leaderHead.HdOtherS(leader?.Head ?? 0, leader?.HeadFrame ?? 0);
    this.leaderName.string = nameOf(leader);
    this.ownValue.string = ConvertNum(PlayerValue);
    this.ownPlace.string = leader ? String(PlayerSort) : '无';
    this.rkNick.forEach((label, at) => {
      label.string = nameOf(RankData[at]);
      this.rkFv[at].string = ConvertNum(RankData.at(at)?.Value ?? 0);
    });
  }
}
