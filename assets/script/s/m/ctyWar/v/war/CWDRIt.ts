import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { ShowItems } from '#s/com/item/itemLists';
import type { CityPlayer } from '#types/proto';
import { CtyM } from '../../CtyM';

const MEDALS = 3;
const LONGEST_NAME = 16;

/** A place in a war's ranking, with its prize. */
export class CWDRIt extends CmpBse {
  ground!: Sprite;
  medal!: Sprite;
  place!: Label;
  nick!: Label;
  count!: Label;
  prizes!: Node;

  /** Kind 0 is the city war's; 1 to 3 are the sect war's. */
  sData(entry: CityPlayer | null | undefined, kind = 0): void {
    if (!entry) return;
    const { Id, Rank, AreaId, World, Nick, Kill } = entry;
    const hasMedal = Rank >= 1 && Rank <= MEDALS;
    this.place.string = String(Rank);
    this.place.node.active = !hasMedal;
    this.medal.node.active = hasMedal;
    if (hasMedal) setSprite(this.medal, `i/com/g/paiming${Rank}`);
    setSprite(this.ground, hasMedal ? `i/com/g/paimingdi${Rank}` : `i/com/g/phb_bg${Rank % 2 ? 1 : 2}`);
    this.nick.string = AreaId ? strClp(WorldStrFormat(World) + Nick, LONGEST_NAME) : Nick;
    this.count.string = String(Kill);
    for (const { node } of [this.place, this.nick, this.count])
      node.color = Id === RoleM.I.d.UserId ? '#12a710' : '#8D4A2C';
    ShowItems(this.prizes, CtyM.I.gRankPrize(Rank, kind));
  }
}
