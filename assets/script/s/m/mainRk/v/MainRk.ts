import { Label, living, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { type RankEntry, rankEntries } from '#s/com/rankEntries';
import type { RankList } from '#s/com/v/RankList';
import type { RankOwn } from '#s/com/v/RankOwn';
import type { RankPodium } from '#s/com/v/RankPodium';
import { RankFn, RankScope, RankType } from '#s/m/rank/ids';
import { RankN } from '#s/m/rank/RankN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleN } from '#s/m/role/RoleN';
import type { S2CAllRank, S2COtherInfoEquip } from '#types/proto';
import { type Board, btnList, wordOf } from '../boards';
import { RankValFmt } from './RankValFmt';

const PLACES = Array.from({ length: 50 }, (_, index) => index + 1);
const TAB_BADGES = [RId.MainRk_SingleServer, RId.MainRk_CrossServer];

/** The rankings window: this server's and all servers' lists, and the daily worship of the best. */
export class MainRk extends WinBig {
  static get instance(): MainRk | null {
    return living(MainRk);
  }

  static Show(scope = RankScope.server): void {
    UIMgr.I.showWindowFrameBig<MainRk>({ prefabName: 'p/m/mainRk/MainRk' }, scope);
  }

  /** By tab: three seats for this server, one across servers. */
  podiums: RankPodium[] = [];
  word!: Sprite;
  /** What the best one wears, by part. */
  gear: BgItem[] = [];
  gearHolder!: Node;
  btnWorship!: Node;
  worshipped!: Node;
  buttons!: List;
  places!: RankList;
  own!: RankOwn;

  tabIndex = RankScope.server;
  nowIndex = 0;
  private firstId = 0;

  override init([scope]: [RankScope?]): void {
    for (const [tab, id] of TAB_BADGES.entries()) RedDot.Add(id, this.winframe.btns[tab], { x: 55, y: 28 });
    this.winframe.showTab(RankScope.cross, OpenLmtM.isOpen(RankFn.crossServer));
    this.addEach([EId.On_Respect, EId.On_RoleAttr_Change], this.showWorship);
    this.addE(EId.On_RankNo1EquipInfo, this.showGear);
    this.changeTab(scope);
  }

  override changeTab(wanted?: number): void {
    const isCross = wanted === RankScope.cross && OpenLmtM.isOpen(RankFn.crossServer);
    this.tabIndex = isCross ? RankScope.cross : RankScope.server;
    super.changeTab(this.tabIndex);
    for (const [tab, podium] of this.podiums.entries()) podium.node.active = tab === this.tabIndex;
    this.nowIndex = 0;
    // Sects are ranked across servers only.
    this.buttons.numItems = btnList.length - Number(!isCross);
    this.buttons.scrollTo(0, 0);
    this.getNewData();
    for (const board of btnList) this.requestData(board);
    this.showWorship();
  }

  renderButton(item: Node, index: number): void {
    item.name = `board${index}`;
    item.need('on').active = index === this.nowIndex;
    for (const face of item.children) face.need('Label', Label).string = btnList[index].string;
    setTap(item, () => this.choose(index));
  }

  worship(): void {
    RankN.I.C2SRespect(this.tabIndex);
  }

  private choose(index: number): void {
    if (index === this.nowIndex) return;
    this.nowIndex = index;
    this.buttons.updateAll();
    this.getNewData();
  }

  private get podium(): RankPodium {
    return this.podiums[this.tabIndex];
  }

  private fullPlaces(type: RankType): number[] {
    return type === RankType.Sect ? PLACES : PLACES.slice(0, this.podium.seats.length);
  }

  private getNewData(): void {
    const board = btnList[this.nowIndex];
    setSprite(this.word, wordOf(board));
    // Until the reply, the last ranking must not stand under this one's name.
    this.draw([]);
    RankN.I.GetRankInfo(board.type, board.param, this.fullPlaces(board.type), PLACES, deliver, this.tabIndex);
  }

  /** What the player has seen before comes at once from the cache, and afresh a moment later. */
  private requestData({ type, param }: Board): void {
    const ranks = RankN.I;
    if (ranks.replies(this.tabIndex).has(ranks.getKey(type, param)))
      ranks.C2SAllRank(type, param, this.fullPlaces(type), PLACES, this.tabIndex);
  }

  setNewData(reply: S2CAllRank): void {
    const { type, param, title } = btnList[this.nowIndex];
    if (reply.Type !== type || reply.Param !== param || reply.DataType !== this.tabIndex) return;
    const entries = rankEntries(reply, (record) => RankValFmt.getInfo(param, record)).map((entry) => ({
      ...entry,
      title: Config.I.Cfg_SkinTitle[title[entry.place - 1]]?.Id,
      ...(type === RankType.Sect && { name: entry.looks?.SectName || entry.name }),
    }));
    this.draw(entries, reply);
    if (this.firstId) RoleN.I.C2SOtherInfo(this.firstId);
  }

  private draw(entries: RankEntry[], reply?: S2CAllRank): void {
    const { type, param, descT } = btnList[this.nowIndex];
    const { R = 0, SortValue = 0 } = reply?.MyData ?? {};
    this.firstId = reply?.FullDataRank[0]?.Id ?? 0;
    this.gearHolder.active = false;
    this.podium.show(entries);
    this.places.show(entries, { from: this.podium.seats.length + 1 });
    this.own.show(R, descT, RankValFmt.ofSortValue(param, SortValue, true), type === RankType.Sect ? '仙宗' : '我的');
  }

  private showGear({ UserId, Items }: S2COtherInfoEquip): void {
    if (UserId !== this.firstId) return;
    this.gearHolder.active = true;
    for (const [index, cell] of this.gear.entries()) {
      const worn = Items.find(({ IId }) => Config.I.GetCfgItem(IId)?.EquipPart === index + 1);
      cell.fill(worn ?? null, { needName: false, needLevel: false, jumpLink: false });
    }
  }

  private showWorship(): void {
    this.btnWorship.active = RankN.checkCanMoBai(this.tabIndex);
    this.worshipped.active = !this.btnWorship.active && OpenLmtM.isOpen(RankFn.worship);
  }
}

/** `RankN` keeps its callbacks for good, so this one must not hold on to a window. */
function deliver(reply: S2CAllRank): void {
  MainRk.instance?.setNewData(reply);
}
