import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { NodHed } from '#s/com/v/NodHed';
import { ensureOne } from '#s/m/bag/costs';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { WeddingSeeker } from '#types/proto';
import { MarryM } from '../../MarryM';
import { ringGears } from '../../rules';
import { fullName, say } from '../com/helpers';
import { MarGft } from './MarGft';

const FIRST_LINE = 13;

/** A seeker on the wall. */
export class FbPnIt extends CmpBse {
  head!: NodHed;
  nick!: Label;
  vow!: Label;
  icon!: Sprite;
  amount!: Label;

  private targetData!: WeddingSeeker;

  upUi(seeker: WeddingSeeker): void {
    const { id, num } = String2Item(seeker.BetrothalAmount);
    const letters = [...seeker.Vows];
    this.targetData = seeker;
    this.head.upUi(seeker);
    this.nick.string = fullName(seeker.World, seeker.Nick);
    this.vow.string = (letters.length > FIRST_LINE ? letters.toSpliced(FIRST_LINE, 0, '\n') : letters).join('');
    setItemIcon(this.icon, id, true);
    this.amount.string = num;
  }

  showCard(): void {
    if (this.targetData.UserId) showPlayer(this.targetData.UserId);
  }

  propose(): void {
    const { targetData } = this;
    const amount = String2Item(targetData.BetrothalAmount);
    const ring = MarryM.I.getQHRing();
    if (targetData.UserId === RoleM.I.userID) say('不能向自己求缘');
    else if (MarryM.I.getPartner()) say('您已结缘');
    else if (!ring) BuyPrp.I.buyPrp(ringGears()[0]?.ItemId);
    else if (ensureOne(amount)) MarGft.Show(targetData, true, ring, []);
  }
}
