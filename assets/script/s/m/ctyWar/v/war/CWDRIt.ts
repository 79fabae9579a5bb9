import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { ShowItems } from '#s/com/item/itemLists';
import { hasMedal, showPlace } from '#s/com/medals';
import type { CityPlayer } from '#types/proto';
import { CtyM } from '../../CtyM';

const LONGEST_NAME = 32;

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
    showPlace(this.medal, this.place, Rank, 'i/com/g/paiming');
    setSprite(this.ground, hasMedal(Rank) ? `i/com/g/paimingdi${Rank}` : `i/com/g/phb_bg${Rank % 2 ? 1 : 2}`);
    this.nick.string = AreaId ? strClp(WorldStrFormat(World) + Nick, LONGEST_NAME) : Nick;
    this.count.string = String(Kill);
    for (const { node } of [this.place, this.nick, this.count])
      node.color = Id === RoleM.I.d.UserId ? '#12a710' : '#8D4A2C';
    ShowItems(this.prizes, CtyM.I.gRankPrize(Rank, kind));
  }
}
