import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Stage } from '../ids';
import type { SeasonEntry } from '../season';
import { ZszzM } from '../ZszzM';
import { WGamIt } from './WGamIt';

const SCROLL_SECONDS = 0.1;
const LANES = 3;
const FIT = 12;
/** From this day of the sign-up on, the running card lies below the first screen. */
const LATE_DAY = 10;

/** The season's calendar: a card for each of its days. */
export class WGame extends CmpBse {
  list!: List;

  private _seasonData: SeasonEntry[] = [];

  override onLoad(): void {
    this.addEach([EId.On_StateInfo, EId.On_Game_ServerAge], this.uptUI);
    this._seasonData = ZszzM.I.createSeasonData();
  }

  override onEnable(): void {
    if (this.list.numItems) this.scrollToCur();
  }

  override start(): void {
    this.uptUI();
  }

  renderCard(card: Node, index: number): void {
    card.need('', WGamIt).init(this._seasonData[index]);
  }

  private uptUI(): void {
    this._seasonData = ZszzM.I.uptSeasonData();
    this.list.numItems = this._seasonData.length;
    this.scrollToCur();
  }

  private scrollToCur(): void {
    const { stage, joinCur } = ZszzM.I;
    const last = this._seasonData.length - 1;
    if (last < FIT) return;
    if (stage > Stage.Allocate) this.list.scrollTo(last, SCROLL_SECONDS);
    else if (joinCur >= LATE_DAY) this.list.scrollTo(LANES * Math.ceil(joinCur / LANES), SCROLL_SECONDS);
  }
}
