/*
 * Keeps the bar of a realm layer in step with `BosFbnM`, where the entered layer and the target
 * (`prceLayer`, `prceBos`) live. Events about bosses, damage and arrivals lead to `follow`, which
 * first settles the target, then marks units, fills both rank lists and shows the target's record.
 * Taps on heads, list entries and monsters change the target through `aimAt`, which ends in
 * `follow` as well. A tapped box takes another way: its record is asked for and `boxAnswered`
 * handles the reply.
 */
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { MONSTER_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { AT_RIGHT_EDGE, Fold, type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import type { SRankList } from '#s/m/com/v/SRankList';
import type { MiJingBox } from '#types/proto';
import { REALM_MAP } from '../../ids';
import { BosFbnM } from '../../realm/BosFbnM';
import { BosFbnN } from '../../realm/BosFbnN';
import { monsterOnMap } from '../../roleInScene';
import { SceneBossInfo } from '../../SceneBossInfo';
import { StaminaBar } from '../stamina/StaminaBar';

const SHIELD = { effect: 5107, name: 'monsterShield' };
const HINT = '点击头像挑战';

/** The bar of a layer of the secret realm: its bosses, those who fight the target, shields and boxes. */
export class BossMj extends StaminaBar {
  SRankListMonster!: SRankList;
  SRankListRole!: SRankList;

  protected readonly instType = REALM_MAP;
  /** The box whose record is asked for. */
  private currBoxID = 0;

  protected get storeBadge(): number {
    return BosFbnM.I.warehouse?.RedId ?? 0;
  }

  protected get awards() {
    return BosFbnM.I.HBCurAward;
  }

  override onLoad(): void {
    super.onLoad();
    const changes = [EId.On_MiJingBossInfo, EId.On_MiJingDamageRank, EId.On_BossChangeTarget, EId.On_MonsterEnterMap];
    this.addEach(changes, this.follow);
    this.addEach([EId.On_InitMonsterToMap, EId.On_MiJingJoined], this.arrived);
    // The same event also runs `follow`; this second handler only looks for boxes.
    this.addE(EId.On_MiJingBossInfo, this.stopForBox);
    this.addE(EId.On_MiJingAutoFight, () => this.CBossBInst.setAutoFgt(BosFbnM.I.autoFight));
    this.addE(EId.On_MiJingBoxInfo, this.boxAnswered);
    this.addE(EId.On_MiJingAward, this.plyAddItm);
    this.addE(EId.On_BossMJOutScene, this.outSce);
    this.addE(EId.On_CLICK_MONSTER, this.reached);
    // For a monster the id is its config id, which `aimAt` expects. A player's id is a user id and
    // is left alone here.
    this.addE(EId.On_ClickSceneBossInfoHead, (id, isPlayer = false) => isPlayer || this.aimAt(id));
    this.addE(EId.On_Scene_ClickRankItem, this.goFor);
  }

  override start(): void {
    this.CBossBInst.controls.ipeBtn.node.active = false;
    this.SRankListMonster.init(SRKItemType.Monster, '首领列表', HINT, Fold.Open, 0);
    this.SRankListRole.init(SRKItemType.Player, '伤害列表', HINT, Fold.Open, 0);
    this.SRankListRole.setDir(AT_RIGHT_EDGE);
  }

  override onEnable(): void {
    super.onEnable();
    BosFbnM.I.remNE();
    // Handed to the scheduler instead of being run inside `onEnable`. `arrived` checks again that
    // the role is here and a layer is set.
    this.scheduleOnce(this.arrived, 0);
  }

  openWarehouse(): void {
    BosFbnM.I.showTempBag();
  }

  protected override giveUp(): void {
    // Comes back through `outSce`, which `onLoad` bound to this event, so giving up and an event
    // from elsewhere end the same way.
    E.I.onE(EId.On_BossMJOutScene);
  }

  /** On the layer, and back from each fight. */
  private arrived(): void {
    const model = BosFbnM.I;
    if (!this.isHere || !model.prceLayer) return;
    this.CBossBInst.setAutoFgt(model.autoFight);
    model.getDamageRank();
    BosFbnN.I.askBosses();
    this.follow();
    // After `follow`, because that may move the target off a dead boss, and the walk should head
    // for the new one.
    if (model.autoFight) this.walkTo(model.hSltCfg?.MonsterId);
  }

  private follow(): void {
    if (!this.isHere || !BosFbnM.I.prceLayer) return;
    // The order counts: `gNewTag` may change the target, and `uBsInfo` shows whichever is set by
    // then.
    this.gNewTag();
    this.markUnits();
    this.uptRan();
    this.uBsInfo();
  }

  /** After a dead target the next that lives, and after the last the first. */
  private gNewTag(): void {
    const model = BosFbnM.I;
    // A boss counts as living if either its state or its health is above zero. With 1, 2 and 4
    // alive, target 2 stays, target 3 becomes 4 and target 5 becomes 1. If none lives, the target
    // is left as it was. This relies on the bosses being in rising order of `BossId`.
    const living = model.bossesOf(model.prceLayer).filter(({ State, CurrHp }) => State || CurrHp);
    const next = living.find(({ BossId }) => BossId >= model.prceBos) ?? living[0];
    if (next) model.aimAt(next.BossId);
  }

  private markUnits(): void {
    const model = BosFbnM.I;
    for (const { LayerId, BossId, BossLockBloodTime } of model.bossesOf(model.prceLayer)) {
      // Only a lock that still runs gives a shield; a boss without config searches for -1.
      const unit = BossLockBloodTime > Now() && monsterOnMap(model.getMonsterCfg(LayerId, BossId)?.MonsterId ?? -1);
      // `follow` runs on many events, so the child's name tells that this unit already has its
      // shield.
      if (!unit || unit.getChildByName(SHIELD.name)) continue;
      const shield = new AiaCom(SHIELD.effect, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW);
      unit.marks.addMonsterShield(Object.assign(shield, { name: SHIELD.name }), BossLockBloodTime);
    }
    for (const [id, unit] of MapMgr.I.mapAllMonster) {
      const box = model.getBoxToBossID(id);
      // Likewise, a box's expiry is set only on a unit that has no time stamp yet.
      if (box?.BoxExpireTimestamp && !unit.marks.timeJumpStamp) unit.marks.setDisp(box.BoxExpireTimestamp);
    }
  }

  /** The player shall not fight on past a box of their own. */
  private stopForBox(): void {
    // A missing box gives undefined, which does not equal the role's id.
    const isOwn = (id: number) => BosFbnM.I.getBoxToBossID(id)?.BoxUserId === RoleM.I.d.UserId;
    if (this.isHere && [...MapMgr.I.mapAllMonster.keys()].some(isOwn)) BosFbnM.I.setAutoFgt(false);
  }

  private uptRan(): void {
    const model = BosFbnM.I;
    const { BossId: ranked, Items } = model.currDamaRank;
    const fights = Items.some(({ User }) => User?.UserId === RoleM.I.d.UserId);
    // Entries without a user are dropped before the ranks are given, so ranks run on without gaps:
    // if the first of three has none, the others get 0 and 1. Rank 0 is shown as the owner.
    const players = Items.flatMap(({ User }) => User ?? []).map((User, Rank) => ({
      Type: SRKItemType.Player,
      UserId: User.UserId,
      Nick: User.Nick,
      WorldName: User.World,
      Rank,
      Head: User.ShowHead,
      HeadFrame: User.ShowHeadFrame,
      RankValue: User.Fv,
      Owner: Rank === 0,
    }));
    // `Fought` marks the boss that the damage rank belongs to, and only while the role is in that
    // rank.
    const bosses = model.bossesOf(model.prceLayer).map(({ LayerId, BossId, ReliveTimestamp: TimeStamp }) => ({
      Type: SRKItemType.Monster,
      MonsterId: model.getMonsterCfg(LayerId, BossId)?.MonsterId,
      TimeStamp,
      Fought: fights && BossId === ranked,
    }));
    // The damage list hides altogether while nobody has an entry.
    this.SRankListRole.node.active = players.length > 0;
    this.SRankListRole.uptDt(players);
    if (players.length) this.SRankListRole.hugEntries();
    this.SRankListMonster.uptDt(bosses);
  }

  private uBsInfo(): void {
    const { hSltInfo: info, hSltCfg: row, currDamaRank } = BosFbnM.I;
    if (!info || !row) return;
    // Without an owner `User` is undefined, and so the record gets no owner either.
    const { User, Hp = 0 } = info.BossOwner ?? {};
    // `BossId` here takes the monster's config id, not the boss's number within the layer.
    const boss = { InstanceType: MapType.BOSHOME, Id: info.LayerId, BossId: row.MonsterId, BLv: `${info.LayerId}转` };
    const owner = User && { ...User, AreaId: User.ShowAreaId, Hp };
    const record = new SceneBossInfo({ ...boss, Hp: info.CurrHp, MHp: info.MaxHP }, owner);
    this.BosBlgInst.uptUI(record);
    this.BosBlgInst.sRwd(row.ShowPrize2, row.ShowPrize4, '');
    // `&&=` can only hide a node, never show one. An empty damage rank hides `nde_BosHd`, and the
    // next line hides the owner along with it.
    this.BosBlgInst.nde_BosHd.active &&= currDamaRank.Items.length > 0;
    this.BosBlgInst.nde_owner.active &&= this.BosBlgInst.nde_BosHd.active;
    this.CBossBInst.setSbf(record);
  }

  private goFor({ MonsterId, UserId }: SRKItemData): void {
    if (!this.isHere || UserId === RoleM.I.d.UserId) return;
    // An entry with a `UserId` is raised as a player, which the handler in `onLoad` skips; a boss
    // entry returns to `aimAt`.
    E.I.onE(EId.On_ClickSceneBossInfoHead, UserId ?? MonsterId ?? 0, Boolean(UserId));
  }

  private reached({ userID, userTemplateID }: RoleM): void {
    if (!this.isHere) return;
    // Boxes stand on the map as monsters of the goods type. They are known by the unit's own id,
    // bosses by their template's.
    if (Config.I.Cfg_Monster_Data[userTemplateID]?.UnitType === MONSTER_TYPE.Goods) {
      this.currBoxID = userID;
      BosFbnN.I.askBox(userID);
    } else this.aimAt(userTemplateID);
  }

  private aimAt(monsterId: number): void {
    const model = BosFbnM.I;
    const layer = model.prceLayer;
    const boss = model
      .bossesOf(layer)
      .find(({ BossId }) => model.getMonsterCfg(layer, BossId)?.MonsterId === monsterId);
    // An id that belongs to no boss of this layer leaves the target alone; the bar is still
    // refreshed.
    if (boss) model.aimAt(boss.BossId);
    this.follow();
  }

  private boxAnswered(box: MiJingBox): void {
    // Compared before the id is cleared. An open box window gets any box's record, but a new
    // window or the refusal appears only for the box that was tapped.
    const wasAsked = box.BoxId === this.currBoxID;
    this.currBoxID = 0;
    if (BosFbnM.I.isOpen) Views.BosFMO.I?.openBoxInfoCallback([box]);
    else if (wasAsked && box.BoxUserId === RoleM.I.d.UserId) Views.BosFMO.Show(box);
    else if (wasAsked) MsgToast.Show('您未获得该BOSS归属，不能打开该宝箱');
    this.CBossBInst.clkGrd();
  }
}
