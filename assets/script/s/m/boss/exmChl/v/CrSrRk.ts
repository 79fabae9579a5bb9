import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { type LimitFightRankData, Msg, type SectRankData } from '#types/proto';
import { ExmChlM } from '../ExmChlM';
import { ExmChlN } from '../ExmChlN';
import { HurtRank } from '../ids';
import { CSPRIt } from './CSPRIt';

const TITLES = ['本服排行', '仙宗排行'];
const LEAST_ROWS = 10;

/** In place order, and with vacant places up to the tenth. */
function filled<Entry extends { Sort: number }>(rows: readonly Entry[], vacant: (Sort: number) => Entry): Entry[] {
  const missing = Array.from({ length: Math.max(0, LEAST_ROWS - rows.length) }, (_, at) =>
    vacant(rows.length + at + 1),
  );
  return [...rows, ...missing].sort((a, b) => a.Sort - b.Sort);
}

/** The rankings of the extreme challenge: the server's players, and the sects. */
export class CrSrRk extends WinMi {
  static Show(page = 0): void {
    UIMgr.I.showWindowFrameMiddle<CrSrRk>(
      {
        prefabName: 'p/m/boss/exmChl/CrSrRk',
        title: TITLES[0],
        size: { width: 650, height: 866 },
      },
      page,
    );
  }

  tabs: Toggle[] = [];
  lists: List[] = [];
  ownPlace!: Label;
  ownValue!: Label;
  valueTitle!: Label;

  currIndex = 0;

  private players: LimitFightRankData[] = [];
  private sects: SectRankData[] = [];

  override onShow([page]: [number]): void {
    this.addE(EId.On_S2CLimitFightRank, this.draw);
    this.tabs[page].isChecked = true;
    this.onSelect(this.tabs[page]);
  }

  onSelect({ node }: Toggle): void {
    this.currIndex = Number(node.name);
    for (const [at, list] of this.lists.entries()) list.node.active = at === this.currIndex;
    this.setTitle(TITLES[this.currIndex]);
    this.valueTitle.string = this.currIndex ? '通关境数：' : '我的伤害：';
    if (this.currIndex) ExmChlN.I.c_sectRank();
    else ExmChlN.I.c_hurtRank(HurtRank.server);
  }

  renderPlayer(item: Node, index: number): void {
    item.need('', CSPRIt).setDt(this.players[index]);
  }

  renderSect(item: Node, index: number): void {
    item.need('', CSPRIt).setDt(this.sects[index]);
  }

  private draw(): void {
    const players = ExmChlM.I.getHurtDt(HurtRank.server);
    const sects = ExmChlM.I.sectRkDt;
    if (this.currIndex === 0 && players) {
      this.players = filled(players.RankData, (Sort) => new Msg.LimitFightRankData({ Sort }));
      this.show(this.players.length, players.PlayerSort, players.PlayerValue);
    } else if (this.currIndex === 1 && sects) {
      this.sects = filled(sects.RankData, (Sort) => new Msg.SectRankData({ Sort }));
      this.show(this.sects.length, sects.Sort, sects.Value);
    }
  }

  private show(rows: number, place: number, value: number): void {
    this.lists[this.currIndex].numItems = rows;
    this.lists[this.currIndex].updateAll();
    this.ownPlace.string = place;
    this.ownValue.string = value;
  }
}
