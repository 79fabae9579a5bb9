import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import * as proto from '#types/proto';
import { RaceStage } from '../ids';
import { YJFXM } from '../YJFXM';
import { YJFXN } from '../YJFXN';
import { YjRkIt } from './YjRkIt';

/** The sects by their place in the race, with the prizes of each. */
export class YjRank extends WinMi {
  static show(): void {
    const size = { width: 650, height: 855 };
    UIMgr.I.showWindowFrameMiddle<YjRank>({ prefabName: 'p/m/sect/yjfx/YjRank', size, title: '御剑排名' });
  }

  list!: List;
  item!: YjRkIt;
  /** Stands in for the own row until the race has begun. */
  LabelNo!: Label;
  noDataTip!: Node;
  labDesc!: Label;

  private listData: proto.ShowYJFXSectRankData[] = [];
  private isListForce = false;

  override start(): void {
    this.addE(EId.On_YJFX_Rank, this.setData);
    YJFXN.I.getRank();
  }

  setData(ranking: readonly proto.ShowYJFXSectRankData[]): void {
    const { Dengjian, State } = YJFXM.I.rankData ?? {};
    const blank = (Rank: number) => new proto.Msg.ShowYJFXSectRankData({ Rank });
    const isSignUp = State === RaceStage.signUp;
    this.isListForce = isSignUp && ranking.length === 0;
    this.listData = this.isListForce ? [1, 2, 3].map(blank) : [...ranking];
    this.labDesc.string = Dengjian ? '您已报名' : '您未报名';
    this.LabelNo.string = isSignUp ? '比赛未开始，暂无数据' : '';
    this.item.setData(ranking.find(({ SectId }) => SectId === RoleM.I.d.SectId) ?? blank(0));
    this.item.shown.active = !isSignUp;
    this.noDataTip.active = this.listData.length === 0;
    this.list.numItems = this.listData.length;
  }

  render(row: Node, index: number): void {
    row.need('', YjRkIt).setData(this.listData[index], this.isListForce);
  }
}
