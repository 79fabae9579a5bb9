import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { SetM } from '#s/m/set/SetM';
import type { S2CBattlefieldReport } from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BOSS_PAGES, BossFn, BossText, MultiState } from '../../ids';
import { askToLeave, fightPlayer, isDown } from '../../roleInScene';
import { SceneBossInfo } from '../../SceneBossInfo';
import { BossSceBse } from '../com/BossSceBse';
import type { SidePanel } from '../rows/SidePanel';
import { BosHRk } from './BosHRk';

const AUTO_FIGHT_KEY = 'mulBos_autoFgt_state';
const PLACES = 5;

/** The bar of a multi-person boss's scene. The owner is who has dealt most. */
export class MBossB extends BossSceBse {
  panel!: SidePanel;

  /** The contest has ended while the player fought, or read a result. */
  private hadOutS = false;
  private isInFight = false;
  private isOver = false;

  /** The boss whose scene this is, whatever the page has chosen meanwhile. */
  get Id(): number {
    return BossM.I.enterSid;
  }

  private get row() {
    return Config.I.Cfg_Boss_Multi_Data[this.Id];
  }

  override onLoad(): void {
    const { atFgt } = this.controls;
    this.initSuper(MapType.DRBOSS);
    atFgt.onSwitch = (on) => {
      atFgt.switchTo(on);
      BossM.I.uptMBC(AUTO_FIGHT_KEY, Number(on));
    };
    this.panel.onDealer = () => this.row && BosHRk.Show(this.row);
    this.addEach([EId.On_MultiBossDamageRankChange, EId.On_MultiBossGetMyDamage, EId.On_BossInfoUpt], this.refresh);
    this.addE(EId.On_UptMulBosJoinSid, this._sceneReady);
    this.addE(EId.On_AutoGameBackMap, this.backoutMap);
    this.addE(EId.On_FIGHT_STAR, () => (this.isInFight = this.isHere));
    this.addE(EId.On_MBDCS, this.sendMBD);
    this._sceneReady();
  }

  /** To its own boss; while hosting runs, to any monster. */
  override walkFgt(userId = 0, evenUnseen = false, monsterId = 0): void {
    super.walkFgt(userId, evenUnseen, monsterId || (SetM.I.AutoHelperState ? 0 : this.row?.BossId));
  }

  protected override _sceneReady(): void {
    this.hadOutS = this.isInFight = this.isOver = false;
    // The reminder has entered for one fight, which must not wait for a tap.
    this.setAutoFgt(BossM.I.getMBC(AUTO_FIGHT_KEY) === 1 || (this.Id > 0 && BossM.I.mul_autoFgtTipBossId === this.Id));
    this.sendMBD();
    this.refresh();
  }

  protected override _mstEnterMap(): void {
    if (MapCfg.I.isLoadMapComplete) this.checkAutoFgt();
  }

  protected override _fgtForBossOwn(userId: number): void {
    if (!isDown()) fightPlayer(userId);
  }

  protected override clkExit(): void {
    askToLeave('是否确认离开多人BOSS场景？', () => this.backoutMap(), { evenInFight: true });
  }

  protected override _fgtRstClose(report?: S2CBattlefieldReport | null): void {
    this.isInFight = false;
    if (report?.T !== BATTLE_TYPE.Boss_Multi) return;
    this.controls.atFgt.rest();
    if (BossM.I.mul_autoFgtTipBossId === this.Id) {
      BossM.I.mul_autoFgtTipBossId = 0;
      this.backoutMap();
      return;
    }
    if (this.hadOutS) {
      this.hadOutS = false;
      this.backoutMap();
      const options = { btnType: MsgBoxBtnType.Close_Confirm, title: '提示' };
      if (!SetM.I.AutoHelperState) MsgBox.ShowWithColor(Config.I.getMsgC(BossText.multiOver), options);
    }
  }

  private sendMBD(): void {
    if (this.isHere && this.Id) BossN.I.sendMBD(this.Id);
  }

  private backoutMap(): void {
    if (this.isHere && this.Id) BossN.I.c2sMBLS(this.Id);
  }

  private refresh(): void {
    const { row } = this;
    const state = BossM.I.getIBI(this.Id);
    if (!this.isHere || !row || !state) return;
    const dealers = (BossM.I.getMBD(this.Id)?.Items ?? []).map((entry) => ({
      ...entry,
      ShowHead: entry.Head,
      ShowHeadFrame: entry.HeadFrame,
    }));
    const boss = { InstanceType: MapType.DRBOSS, BossId: row.BossId, BLv: row.ShowLabel };
    const owner = dealers[0] && { ...dealers[0], AreaId: 0, Hp: 100 };
    this.panel.showRank(dealers, { places: PLACES });
    this.uptBlgBos(new SceneBossInfo({ ...boss, Hp: state.CurrHp, MHp: state.MaxHP }, owner));
    this.BosBlgInst?.sRwd(row.ShowPrize2, row.ShowPrize1);
    this.BosBlgInst?.setTimeOut('首领逃跑倒计时', state.State === MultiState.contested ? state.RunAwayTimestamp : 0);
    if (state.State === MultiState.gone) this.upRunA();
    else this.isOver = false;
  }

  private upRunA(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.hadOutS = this.isInFight || RoleM.I.isFighting;
    BossN.I.reOpenBossWin(...BOSS_PAGES[BossFn.multi]);
  }
}
