import { act, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { AutoResolution } from '#m/com/AutoResolution';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import type { OtherGame } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
// biome-ignore lint/style/noRestrictedImports: counts the device's visits.
import { storage } from '#m/uts/storage';
import { MoreGameItem } from './MoreGameItem';

const OPENED_KEY = '_tavrelMoreGameFirstOpen_';
const CLOSED_X = -1000;
const SLIDE_SECONDS = 0.2;

/** The entrance to the platform's other games, and their list. */
export class MoreGame extends CmpBse {
  entrance!: Node;
  ListNode!: Node;
  list!: List;

  private listData: readonly OtherGame[] = [];

  override onLoad(): void {
    this.addE(EId.On_MoreOtherGame, this.getListData);
    // The open list stands at the edge of the screen.
    this.addE(EId.On_ResolutionChange, () => this.entrance.active || this.slide(true));
  }

  open(): void {
    Game.I.reportEvent({ type: 1, param: { uv: Number(!storage.get(OPENED_KEY)) } });
    storage.set(OPENED_KEY, 1);
    this.slide(true);
    Game.I.getMoreGameList();
  }

  close(): void {
    this.slide(false);
  }

  getListData(games: readonly OtherGame[]): void {
    if (!games.length) return;
    this.listData = games;
    this.list.numItems = games.length;
  }

  renderGame(item: Node, index: number): void {
    item.need('', MoreGameItem).setD(this.listData[index]);
  }

  private slide(open: boolean): void {
    const list = this.ListNode;
    const settle = () => {
      list.active = open;
      this.entrance.active = !open;
    };
    list.active = true;
    list.stopAllActions();
    const x = open ? -AutoResolution.rootWidth / 2 : CLOSED_X;
    list.runAction(act.sequence(act.moveTo(SLIDE_SECONDS, x, list.y), act.call(settle)));
  }
}
