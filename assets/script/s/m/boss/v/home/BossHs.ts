import type { Label, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import { RId } from '#s/m/redDot/RId';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossText } from '../../ids';
import { openHomes } from '../../openHomes';
import { SceneBossInfo } from '../../SceneBossInfo';
import type { SidePanel } from '../rows/SidePanel';
import { StaminaBar } from '../stamina/StaminaBar';
import { FlrBtn } from '../strip/FlrBtn';

const OWNER_WEIGHT = 1e10;

const unlessHosting = (work: () => void) =>
  SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && work());

/** The bar of a floor of the boss home. It keeps to the floor that was joined, whatever the page shows. */
export class BossHs extends StaminaBar {
  panel!: SidePanel;
  hidLab!: Label;
  /** The switcher: its arrow, its panel and the list in that. */
  btn_rHUF!: Node;
  nde_hSrl!: Node;
  scroll_list!: List;

  homeList: Row<'Cfg_Boss_Home_Data'>[] = [];

  protected readonly instType = MapType.BOSHOME;
  private _initEnd = false;

  protected get storeBadge(): number {
    return RId.Boss_MulCurInc;
  }

  protected get awards() {
    return BossM.I.HBCurAward;
  }

  override onLoad(): void {
    super.onLoad();
    this.addEach([EId.On_HomeBossInfoUpt, EId.On_HomeBossDamageRkUpt, EId.On_BossChangeTarget], this.uptSlt);
    this.addE(EId.On_InitMonsterToMap, this.fgt);
    this.addE(EId.On_BossHomeInitEnd, this.initEnd);
    this.addE(EId.On_S2CBossHomeJoinScene, this.joined);
    this.addE(EId.On_CLICK_MONSTER, ({ userTemplateID }) => this.fgtBos(userTemplateID));
    this.addE(EId.On_ClickSceneBossInfoHead, (id, isPlayer = false) => isPlayer || this.fgtBos(id));
    this.addE(EId.On_Scene_ClickRankItem, this.goFor);
    this.addE(EId.On_S2CHomeBossTempBagAdd, this.plyAddItm);
    this.addE(EId.On_S2CHomeBossGetTempBag, this.tempBag);
    this.panel.onDealer = (entry) => {
      if (entry && entry.UserId !== RoleM.I.d.UserId) E.I.onE(EId.On_ClickSceneBossInfoHead, entry.UserId, true);
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.scheduleOnce(this.ready, 0);
  }

  openWarehouse(): void {
    BossN.I.cHBGTB();
  }

  flipFloors(): void {
    unlessHosting(() => this.showFloors(this.homeList.length > 0 && !this.nde_hSrl.active));
  }

  onHomeRenderList(item: Node, index: number): void {
    const { HomeId, ShowLabel } = this.homeList[index];
    item.need('', FlrBtn).show(`第${ShowLabel}`, {}, () => {
      if (BossM.I.getAllHBS(HomeId)) {
        MsgToast.Show(Config.I.getMsgC(BossText.bossDead));
        return;
      }
      BossN.I.cBHJS(HomeId);
      this.showFloors(false);
    });
  }

  private joined(): void {
    this.hadHdl = this._initEnd = false;
    if (this.node.activeInHierarchy) this.ready();
  }

  private ready(): void {
    this.upHomeList();
    this.uptSlt();
    DragonBall.I.AddOne(DragonBallId.BossHomeUILoaded, true);
  }

  private initEnd(): void {
    this._initEnd = true;
    this.fgt();
  }

  private fgt(): void {
    const { hJoinHid, hJoinBid } = BossM.I;
    if (this.isHere && this._initEnd) this.walkTo(BossM.I.gHBCfg(hJoinHid, hJoinBid)?.MonsterId);
  }

  private goFor({ MonsterId = 0 }: SRKItemData): void {
    if (this.isHere) unlessHosting(() => E.I.onE(EId.On_ClickSceneBossInfoHead, MonsterId));
  }

  /** The role goes for a boss of that template. */
  private fgtBos(monsterId: number): void {
    const model = BossM.I;
    const row = rowsOf(Config.I.Cfg_Boss_Home_Boss_Data[model.hJoinHid]).find(
      ({ MonsterId }) => MonsterId === monsterId,
    );
    if (!row) return;
    model.hJoinBid = row.BossId;
    this.uptSlt();
  }

  /** When the target is dead, the first that lives takes its place. */
  private uptSlt(): void {
    const model = BossM.I;
    if (!model.hJoinHid) return;
    model.hJoinBid = model.gCanFB(model.hJoinHid, model.hJoinBid)?.BossId ?? model.hJoinBid;
    this.uptRan();
    this.uBsInfo();
  }

  private uptRan(): void {
    const { HBLData, hJoinHid, hJoinBid } = BossM.I;
    const ownerId = BossM.I.gBInfo(hJoinHid, hJoinBid)?.BossOwner?.UserId;
    const weight = ({ UserId, Damage }: (typeof HBLData.Items)[0]) => Damage * (UserId === ownerId ? OWNER_WEIGHT : 1);
    const dealers = HBLData.HomeId === hJoinHid && HBLData.BossId === hJoinBid ? [...HBLData.Items] : [];
    dealers.sort((a, b) => weight(b) - weight(a));
    this.hidLab.string = `第${hJoinHid}层`;
    if (dealers.length) this.panel.showRank(dealers, { firstOwns: true });
    else this.upBossList();
  }

  private upBossList(): void {
    const model = BossM.I;
    const bosses = rowsOf(model.gBInfoF(model.hJoinHid)).flatMap(({ HomeId, BossId, ReliveTimestamp: TimeStamp }) => {
      const MonsterId = model.gHBCfg(HomeId, BossId)?.MonsterId ?? 0;
      return Config.I.Cfg_Monster_Data[MonsterId] ? { Type: SRKItemType.Monster, MonsterId, TimeStamp } : [];
    });
    this.panel.showBosses(bosses);
  }

  private uBsInfo(): void {
    const model = BossM.I;
    const info = model.gBInfo(model.hJoinHid, model.hJoinBid);
    const row = model.gHBCfg(model.hJoinHid, model.hJoinBid);
    if (!info || !row) return;
    const boss = { InstanceType: this.instType, Id: info.HomeId, BossId: row.MonsterId, BLv: `${info.HomeId}转` };
    const record = new SceneBossInfo({ ...boss, Hp: info.CurrHp, MHp: info.MaxHP }, info.BossOwner);
    this.BosBlgInst.uptUI(record);
    this.BosBlgInst.sRwd(row.ShowPrize3, row.ShowPrize1, row.ShowPrize2);
    this.BosBlgInst.nde_BosHd.active &&= model.HBLData.BossId > 0;
    this.BosBlgInst.nde_owner.active &&= this.BosBlgInst.nde_BosHd.active;
    this.CBossBInst.setSbf(record);
  }

  private upHomeList(): void {
    this.homeList = openHomes().filter(({ HomeId }) => HomeId !== BossM.I.hJoinHid);
    this.btn_rHUF.active = this.homeList.length > 0;
    this.showFloors(false);
  }

  private showFloors(shown: boolean): void {
    this.btn_rHUF.angle = shown ? 180 : 0;
    this.nde_hSrl.active = shown;
    if (shown) this.scroll_list.numItems = this.homeList.length;
  }

  private tempBag(): void {
    if (BossM.I.hJoinHid) Views.CurInc.ShowItems(BossM.I.HBTempBag, () => BossN.I.cHBRTB());
  }
}
