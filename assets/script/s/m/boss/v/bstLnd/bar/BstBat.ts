import { instantiate, isValid, type Prefab } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { Fold, type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import { CltPro } from '#s/m/com/v/CltPro';
import type { SRankList } from '#s/m/com/v/SRankList';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import type { S2CXsdCollect } from '#types/proto';
import { BstLndM, type IslandBossRow, isCollectable } from '../../../bstLnd/BstLndM';
import { BstLndN } from '../../../bstLnd/BstLndN';
import { CollectState, type Island } from '../../../bstLnd/ids';
import { DropN } from '../../../drops/DropN';
import { confirmLeaving, LOSES_OWNERSHIP, monsterOnMap } from '../../../roleInScene';
import type { SceneBossInfo } from '../../../SceneBossInfo';
import { FieldBar, monsterEntry, readyFirst, TAP_TIP } from '../../field/FieldBar';

const LEAST_ROWS = 7;
const PROGRESS = { y: 190, order: 99 };
const ASK_ONLY = 1;

/** The bar of beast land's scenes: bosses and their owners, players, the damage rank, and collecting. */
export class BstBat extends FieldBar {
  bossList!: SRankList;
  userListInst!: SRankList;
  cltPro!: Prefab;

  /** The target among the island's bosses; 0 until the first attack. */
  xsdBossId = 0;
  /** What the role is collecting. */
  collBossId = 0;

  private cltProInst: CltPro | null = null;

  protected get isKnown(): boolean {
    return this.daoId > 0;
  }

  private get daoId(): Island {
    return BstLndM.I.FgtDaoId;
  }

  private get targetId(): number {
    return this.xsdBossId || BstLndM.I.FgtBossId;
  }

  override onLoad(): void {
    this.begin(MapType.XSD);
    this.addE(EId.On_XsdMyDamage, this.whileHere(this.hurtRk));
    this.addE(EId.On_XsdDamageRk, this.whileHere(this.hurtRk));
    this.addE(EId.On_XsdBossInfo, this.whileHere(this.uptUI));
    this.addE(EId.On_XsdCollect, this.whileHere(this.collMsg));
    this.addE(EId.On_XsdStartCollect, (_, id) => this.startColloct(id));
    this.addE(EId.On_XsdStartFgt, this.startFgt);
    this.addE(EId.On_MoveToNPCEnd_MstLost, this.whileHere(this.mstLost));
    this.addE(EId.On_AutoGameBackMap, this.whileHere(this.backoutMap));
  }

  override start(): void {
    this.bossList.init(SRKItemType.Monster, '怪物列表', TAP_TIP, Fold.Open, LEAST_ROWS);
    this.setUpPlayers(this.userListInst);
    this.SHurtRank?.swtState(Fold.Fixed);
    this.BosBlgInst.setTitle(['掉落预览', '归属预览', '全部掉落']);
    this.BosBlgInst.rwdPreTipActive = false;
    this.BosBlgInst.rule = '归属者独得归属奖励且首领掉落爆率双倍';
  }

  initUI(): void {
    const collectable = BstLndM.I.collMstCfg(this.daoId);
    this.xsdBossId = this.collBossId = 0;
    this.hideCltPro();
    this.setAutoFgt(true);
    this.checkAutoFgt(0, false, this.currentUnit()?.roleModel.userTemplateID);
    this.uptUI();
    if (collectable) BstLndN.I.c_collect(this.daoId, collectable.BossId, ASK_ONLY);
  }

  uptUI(): void {
    this.uptRkMst();
    this._playerMapUpt();
    this.uptBlg();
    this.hurtRk();
  }

  protected override attack(): void {
    if (this.collBossId) return;
    const unit = this.currentUnit();
    if (unit) this.walkFgt(0, false, unit.roleModel.userTemplateID);
    else if (SetM.I.AutoHelperState) {
      this.backoutMap();
      SetN.I.s_helpNext();
    }
  }

  protected override clkExit(): void {
    const owner = BstLndM.I.xsBossById(this.daoId, this.targetId).info?.BossOwner?.User?.UserId;
    const question =
      owner === RoleM.I.userID
        ? `当前拥有BOSS归属，${LOSES_OWNERSHIP}`
        : `是否确认离开${Config.I.Cfg_Xsd_All[this.daoId]?.Name ?? '当前'}场景？`;
    SetM.I.stopAutoHelper((answer) => {
      if (answer !== HostingAnswer.Declined)
        confirmLeaving(question, () => this.backoutMap(), { btnType: MsgBoxBtnType.Cancel_Confirm });
    });
  }

  protected uptBlg(): void {
    const unit = this.xsdBossId ? (this.livingUnit() ?? this.currentUnit()) : undefined;
    const target = BstLndM.I.xsBossCfg(this.daoId, this.xsdBossId);
    this.uptBlgBos(this.getMst(unit && isCollectable(this.rowOf(unit)) ? undefined : unit));
    const lists = [target?.ShowPrize1, target?.ShowPrize2, target?.ShowPrize3].map((id) => DropN.I.listOf(id));
    this.BosBlgInst.sRwd(...lists);
  }

  protected clkRKIt({ UserId, MonsterId }: SRKItemData): void {
    if (MonsterId) this.walkFgt(0, false, MonsterId);
    if (!UserId) return;
    const other = MapMgr.I.getCharacter(UserId)?.roleModel;
    if (!other) MsgToast.Show('该玩家已离开场景');
    else if (other.d.LifeState === 1) MsgToast.Show('玩家复活中');
    else if (other.isSimpleFit) MsgToast.Show('玩家正在战斗中');
    else this.walkFgt(UserId);
  }

  protected override _playerMapUpt(): void {
    this.userListInst.uptDt(this.playerEntries());
  }

  /** Of several with one template that of the unit's own id. */
  private rowOf({ roleModel: { userID, userTemplateID } }: AiaPly): IslandBossRow | undefined {
    const own = BstLndM.I.xsBossCfg(this.daoId, userID);
    return own?.MonsterId === userTemplateID ? own : BstLndM.I.xsBossCfgByMstId(this.daoId, userTemplateID);
  }

  /** The target, else what the role came for, else a boss that it may fight, else the collectable. */
  private currentUnit(): AiaPly | undefined {
    const model = BstLndM.I;
    const rank = (row: IslandBossRow) =>
      [row.BossId === this.xsdBossId, row.BossId === model.FgtBossId, !isCollectable(row), true].indexOf(true);
    return model
      .getXsdBosCfg(this.daoId)
      .filter(({ BossId }) => model.checkFight(this.daoId, BossId))
      .sort((a, b) => rank(a) - rank(b) || b.MonsterId - a.MonsterId)
      .map(({ MonsterId }) => monsterOnMap(MonsterId))
      .find(Boolean);
  }

  private getMst(unit: AiaPly | undefined): SceneBossInfo {
    const bossId = (unit && this.rowOf(unit)?.BossId) ?? 0;
    const { User, Hp } = BstLndM.I.xsBossById(this.daoId, bossId).info?.BossOwner ?? {};
    return this.infoOf(unit, User && { ...User, AreaId: User.ShowAreaId, Hp });
  }

  private uptRkMst(): void {
    const entries = BstLndM.I.xsBossByDid(this.daoId).map(({ cfg, info }) =>
      monsterEntry(cfg.MonsterId, info?.State === 1, info?.ReliveTimestamp),
    );
    this.bossList.uptDt(entries.sort((a, b) => (b.MonsterId ?? 0) - (a.MonsterId ?? 0) || readyFirst(a, b)));
  }

  /** The rank, and the role's own damage. Those of a dead boss are dropped. */
  private hurtRk(): void {
    const { daoId, targetId } = this;
    const { hurtRk, hurtMyRk } = BstLndM.I;
    for (const { cfg, info } of BstLndM.I.xsBossByDid(daoId)) {
      if (!info?.State) hurtRk[daoId][cfg.BossId] = hurtMyRk[daoId][cfg.BossId] = undefined;
    }
    const { MyRank = 0, MyDamage = 0 } = hurtMyRk[daoId][targetId] ?? {};
    const items = hurtRk[daoId][targetId]?.Items ?? [];
    this.uptHurtRK(items.map(({ User, Damage }) => ({ Nick: '', ...User, RankValue: Damage })));
    this.uptMyHurt(MyRank, MyDamage);
  }

  private startFgt(Type: UNIT_TYPE, Id: number): void {
    const model = BstLndM.I;
    if (Type === UNIT_TYPE.Monster) {
      const unit = MapMgr.I.mapAllMonster.get(Id);
      const row = unit && this.rowOf(unit);
      const { lock = false, tip = '' } = row ? model.limitCheck(this.daoId, row.BossId) : {};
      if (lock) {
        MsgToast.Show(tip);
        return;
      }
      this.aimAt(Id, row?.BossId ?? this.xsdBossId);
    } else {
      const { sysBossId, xsdBossId } = model.getMstIdByUId(this.daoId, Id);
      if (sysBossId) this.aimAt(sysBossId, xsdBossId);
    }
    BstLndN.I.c_startFgt({ Type, Id });
  }

  private aimAt(unitId: number, bossId: number): void {
    this.fgtBossId = unitId;
    this.xsdBossId = bossId;
    this.uptBlg();
    this.hurtRk();
  }

  private startColloct(unitId: number): void {
    const unit = MapMgr.I.mapAllMonster.get(unitId);
    const row = unit && this.rowOf(unit);
    if (this.collBossId || !row || !BstLndM.I.checkFight(this.daoId, row.BossId, true)) return;
    BstLndN.I.c_collect(this.daoId, row.BossId);
  }

  private collMsg({ Tag, CollState, CollUserId, StartTimestamp, FinishTimestamp }: S2CXsdCollect): void {
    if (Tag) {
      this.collBossId = 0;
      return;
    }
    const runs = CollState === CollectState.running;
    const isOwn = CollUserId === RoleM.I.userID;
    const collector = runs && MapMgr.I.getCharacter(CollUserId);
    this.collBossId = runs && isOwn ? (BstLndM.I.collMstCfg(this.daoId)?.BossId ?? 0) : 0;
    this.hideCltPro();
    if (collector) {
      const node = Object.assign(instantiate(this.cltPro), { y: PROGRESS.y });
      collector.addChild(node, PROGRESS.order);
      this.cltProInst = node.need('', CltPro);
      this.cltProInst.show(1000 * StartTimestamp, 1000 * FinishTimestamp);
    }
    if (CollState === CollectState.done) this.mstLost();
  }

  private hideCltPro(): void {
    if (isValid(this.cltProInst)) this.cltProInst.node.destroy();
    this.cltProInst = null;
  }

  /** The target has gone: the automatic fight takes the next. */
  private mstLost(): void {
    if (this.autoFgtFlag) this.attack();
  }

  private backoutMap(): void {
    this.reset();
    this.hideCltPro();
    BstLndN.I.c_LeaveScene();
  }
}
