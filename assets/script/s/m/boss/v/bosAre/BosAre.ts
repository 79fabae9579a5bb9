import { instantiate, type Label, type Node, type Prefab, type Sprite, type Toggle, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { SceQut } from '#s/com/SceQut';
import { FenJieM } from '#s/m/bag/FenJieM';
import { TempBagN } from '#s/m/bag/TempBagN';
import { RedDot } from '#s/m/redDot/RedDot';
import { showBoss } from '#s/m/stage/v/BossRow';
import { GameRunTime } from '#s/reg/GameRunTime';
import type { S2CWareHouseGetInfo, ZVBoss } from '#types/proto';
import { type AreaLayer, type AreaType, BosAreM } from '../../bosAre/BosAreM';
import { BosAreN } from '../../bosAre/BosAreN';
import { DropN } from '../../drops/DropN';
import { instanceType } from '../../roleInScene';
import { showRewards } from '../com/rewardCells';
import { showHead } from '../field/showHead';
import { BosAIn } from './BosAIn';
import { BsArLy } from './BsArLy';

const GREEN = '#12a710';
const RED = '#ff3e40';
const COMPANION_BAG = 2;
const MODES = ['和平：其他玩家无法对你造成伤害', '混乱：你可能会受到其他玩家的攻击'];

const isInArea = () => instanceType() === MapType.ZVTJ;

function stateOf(info: ZVBoss | undefined): [text: string, color: string] {
  if (!info) return ['未解锁', RED];
  if (!info.State && info.Revive > Now()) return [toDateFormat(info.Revive, 'H:i:s'), RED];
  return [info.State && !info.Revive ? '可挑战' : '已刷新', GREEN];
}

function unlessBagFull(work: () => void): void {
  if (FenJieM.I.gZorvanIsFull()) FenJieM.I.gTTP(COMPANION_BAG);
  else work();
}

/** The boss area's page: types, their layers, a layer's bosses and rewards, the power, and the way in. */
export class BosAre extends CmpBse {
  declare static readonly I: BosAre | null;

  cnt1!: Node;
  typeItem!: Prefab;
  left_scroll_list!: List;
  layerName!: Label;
  figure!: Node;
  /** A head's parent is its slot. */
  bossSpArr: Sprite[] = [];
  bossLabArr: Label[] = [];
  rwdBox!: Node;
  cell!: Prefab;
  tipLab!: Label;
  autoTog!: Toggle;
  YLDLab!: Label;
  YLDTip!: Label;
  incomeBtn!: Node;

  typeArr: BosAIn[] = [];
  currType = 0;
  currInsId = 0;
  left_datas: AreaLayer[] = [];

  /** The layer whose boss list has come: until then nothing is said to be locked. */
  private listedId = 0;

  init(): void {
    const model = BosAreM.I;
    this.addE(EId.On_UptZVBoss, this.uptBosInfo);
    this.addE(RoleM.I.getAttrEId('ZVPower'), this.uptYL);
    this.addE(EId.On_ZVJoinSceneJoinTeam, this.joinSAndTm);
    this.addE(EId.On_S2CGetDropItems, this.dropItems);
    this.addE(EId.On_TempBag_Data, this.tempBag);
    model.autoAddPower = RoleM.I.d.AutoReplyPower > 0;
    if (model.warehouse) RedDot.Add(model.warehouse.RedId, this.incomeBtn, v2(30, 40));
    this.uptYL();
    this.uptType();
  }

  show(): void {
    if (BosAreM.I.sceneType) this.joinSAndTm();
    else if (this.currInsId) BosAreN.I.c_BossList(this.currInsId);
  }

  override uptPerS(): void {
    const bosses = BosAreM.I.getBoss(this.currInsId);
    this.bossLabArr.forEach((label, place) => {
      const [text, color] = this.listedId === this.currInsId ? stateOf(bosses[place]?.info) : ['', RED];
      label.string = text;
      label.node.color = color;
    });
  }

  sltType({ Id }: AreaType): void {
    this.uptIns(Id);
  }

  sltIns(layer: AreaLayer): void {
    this.uptBoss(layer);
    this.left_scroll_list.numItems = this.left_datas.length;
  }

  renderLayer(item: Node, index: number): void {
    const row = item.need('', BsArLy);
    const layer = this.left_datas[index];
    row.uptDt(layer, index + 1);
    if (layer.Id === this.currInsId) row.select();
    else row.unSelect();
  }

  uptAutoAdd(): void {
    BosAreM.I.setAutoAddPower(this.autoTog.isChecked);
  }

  addPower(): void {
    BosAreM.I.addPwr();
  }

  askWarehouse(): void {
    unlessBagFull(() => TempBagN.I.cTmpBagInfo(BosAreM.I.warehouse?.WhId ?? 0));
  }

  go(): void {
    BosAreM.I.dropTarget();
    unlessBagFull(() => this.fgt());
  }

  fgt(): void {
    const { currType, currInsId } = this;
    const model = BosAreM.I;
    const mapId = model.getInsCfgById(currType, currInsId)?.MapId;
    const mayGo = mapId && !model.insLimit(currType, currInsId, true).limit && model.fgtCheck(currInsId, true).fgt;
    if (mayGo && !isInArea()) {
      SceQut.Show(mapId, () => BosAreN.I.c_JoinFB(currType, currInsId));
      return;
    }
    model.dropTarget();
    if (mayGo) GameRunTime.I.ClearAll();
  }

  private uptType(): void {
    this.typeArr = BosAreM.I.getTypeCfg().map((type) => {
      const node = instantiate(this.typeItem);
      this.cnt1.addChild(node, 0, `type${type.Id}`);
      const item = node.need('', BosAIn);
      item.uptDt(type);
      return item;
    });
    this.joinSAndTm();
  }

  /** Selects the pending target, else the layer that the role is in or has just left, else the first. */
  private joinSAndTm(): void {
    const model = BosAreM.I;
    const wanted = model.sceneInsId || model.fgtInsId || model.leftInsId;
    this.uptIns(Config.I.Cfg_ZVTJ_Layer[wanted]?.Type ?? model.getTypeCfg()[0]?.Id ?? 0, wanted);
    model.leftInsId = 0;
    if (!isInArea()) model.fgtType = model.fgtInsId = 0;
  }

  /** While the role is in a layer, or bound for one, another type only lists its own. */
  private uptIns(type: number, wanted = BosAreM.I.sceneInsId || BosAreM.I.fgtInsId): void {
    for (const item of this.typeArr) item[item.data?.Id === type ? 'select' : 'unSelect']();
    this.left_datas = BosAreM.I.getInsCfg(type);
    const layer = wanted ? this.left_datas.find(({ Id }) => Id === wanted) : this.left_datas[0];
    if (layer) this.uptBoss(layer);
    this.left_scroll_list.numItems = this.left_datas.length;
  }

  private uptBoss({ Type, Id, Name, PVP }: AreaLayer): void {
    const model = BosAreM.I;
    const bosses = model.getBoss(Id);
    this.currType = Type;
    this.currInsId = Id;
    this.layerName.string = `${model.getTypeCfgByType(Type)?.Name ?? ''}·${Name}`;
    this.tipLab.string = MODES[Number(PVP !== 0)];
    showBoss(this.figure, Config.I.Cfg_Monster_Data[bosses[0]?.cfg.BossId ?? 0]?.AnimId ?? 0);
    this.bossSpArr.forEach((head, place) => {
      (head.node.parent as Node).active = place < bosses.length;
      showHead(head, bosses[place]?.cfg.BossId);
    });
    this.dropItems();
    this.uptPerS();
    BosAreN.I.c_BossList(Id);
  }

  private uptBosInfo(layerId: number): void {
    const model = BosAreM.I;
    if (layerId !== this.currInsId) return;
    this.listedId = layerId;
    this.uptPerS();
    if (model.sceneInsId !== layerId || model.fgtInsId) return;
    model.sceneType = model.sceneInsId = 0;
    this.fgt();
  }

  private dropItems(): void {
    const list = DropN.I.listOf(BosAreM.I.getDropIdByInsId(this.currInsId));
    showRewards(this.rwdBox, this.cell, list);
  }

  private uptYL(): void {
    const { ZVPowerMax, FightCostPower } = Config.I.Cfg_ZVConfig;
    this.YLDLab.string = `元力：${RoleM.I.d.ZVPower}/${ZVPowerMax}`;
    this.YLDTip.node.active = FightCostPower > 0;
    this.YLDTip.string = `每次挑战消耗${FightCostPower}点`;
    this.autoTog.setSilently(BosAreM.I.autoAddPower);
  }

  private tempBag({ WhId }: S2CWareHouseGetInfo): void {
    if (WhId === BosAreM.I.warehouse?.WhId && this.node.activeInHierarchy && !isInArea()) Views.CurInc.Show(WhId);
  }
}
