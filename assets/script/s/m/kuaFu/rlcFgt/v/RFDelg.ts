import { type Node, type Toggle, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { EntrustKind } from '#s/m/com/entrust/ids';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { type EntrustEntry, Msg } from '#types/proto';
import { RlcFgtM } from '../RlcFgtM';
import { RFDgIt } from './RFDgIt';
import { RFDgLt } from './RFDgLt';
import { RlcFMD } from './RlcFMD';

type Args = [entrustId: number, rewardGroup: number, postBadge: number, takeBadge: number];

const isTaken = ({ EntrustType }: EntrustEntry) => EntrustType > EntrustKind.given;

function ownEntry(times: number): EntrustEntry {
  const { UserId, Nick, WorldName: World, FightValue: Fv, Show_Head, Show_HeadFrame } = RoleM.I.d;
  const user = new Msg.EntrustUser({ UserId, Nick, World, Fv, ShowHead: Show_Head, ShowHeadFrame: Show_HeadFrame });
  return new Msg.EntrustEntry({ EntrustTimes: times, LeftTimes: times, user });
}

/** The relic contest's commissions: the wall, and the player's own. */
export class RFDelg extends WinSm<WinFS1> {
  static Show(): void {
    const reward = Math.trunc(Config.I.Cfg_Config_YJZD.YJZDEntrustShowRwd);
    const args: Args = [RlcFgtM.I.EntrustId, reward, RId.KuaFu_YJZD_WT, RId.KuaFu_YJZD_Receive];
    const size = { width: 650, height: 960 };
    UIMgr.I.showWinFSmall1<RFDelg>({ prefabName: 'p/m/kuafu/rlcFgt/RFDelg', size, title: '委托列表' }, ...args);
  }

  wallList!: List;
  ownList!: List;
  empty!: Node;
  prizes!: Node;
  postBtn!: Node;

  private entrustId = 0;
  private takeBadge = 0;
  private posted = 0;
  private offers: readonly EntrustEntry[] = [];
  private relations: readonly EntrustEntry[] = [];

  private get wall(): EntrustEntry[] {
    const hasUser = (list: readonly EntrustEntry[], { user }: EntrustEntry) =>
      list.some((entry) => entry.user?.UserId === user?.UserId);
    const listed = this.offers.find(({ user }) => user?.UserId === RoleM.I.d.UserId);
    const own = this.posted ? [listed ?? ownEntry(this.posted)] : [];
    const first = [...own, ...this.relations.filter(isTaken)];
    return [...first, ...this.offers.filter((offer) => !hasUser(first, offer))];
  }

  override onShow([entrustId, rewardGroup, postBadge, takeBadge]: Args): void {
    this.entrustId = entrustId;
    this.takeBadge = takeBadge;
    const own =
      <Reply extends { EntrustId: number }>(take: (reply: Reply) => unknown) =>
      (reply: Reply) => {
        if (reply.EntrustId !== entrustId) return;
        take(reply);
        this.draw();
      };
    this.addE(
      EId.On_WT_WallData,
      own(({ List }) => (this.offers = List)),
    );
    this.addE(
      EId.On_WT_Info,
      own(({ OnWall }) => (this.posted = OnWall)),
    );
    this.addE(
      EId.On_WT_RelData,
      own(({ List }) => this.takeRelations(List)),
    );
    this.addE(
      EId.On_EntrustUptData,
      own(() => EntrustN.I.wt_relDt(entrustId)),
    );
    RedDot.Add(postBadge, this.postBtn, v2(104, 28));
    ShowItems(this.prizes, RewardM.I.gReward(rewardGroup));
    EntrustN.I.wt_wallDt(entrustId);
    EntrustN.I.wt_relDt(entrustId);
  }

  chooseTab({ node }: Toggle): void {
    this.wallList.node.active = node.name === '0';
    this.ownList.node.active = node.name === '1';
    this.draw();
  }

  renderOffer(item: Node, index: number): void {
    const entry = this.wall[index];
    item.need('', RFDgLt).setDt(entry, this.entrustId, this.takeBadge, isTaken(entry));
  }

  renderRelation(item: Node, index: number): void {
    item.need('', RFDgIt).setDt(this.relations[index], this.entrustId);
  }

  post(): void {
    const max = Config.I.Cfg_Config_YJZD.YJZDEntrustMax;
    const terms = { tip: '请选择委托他人代为参与的次数', min: 1, max, entrustId: this.entrustId };
    RlcFMD.Show(terms, ({ entrustId, currTms }) => EntrustN.I.wt_toWall(entrustId, currTms));
  }

  /** Somebody may have taken the own commission off the wall. */
  private takeRelations(relations: readonly EntrustEntry[]): void {
    this.relations = relations;
    EntrustN.I.wt_info(this.entrustId);
  }

  private draw(): void {
    const [list, rows] = this.wallList.node.active ? [this.wallList, this.wall] : [this.ownList, this.relations];
    list.numItems = rows.length;
    this.empty.active = !rows.length;
  }
}
