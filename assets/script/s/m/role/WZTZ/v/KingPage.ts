import type { Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/Attribute';
import { powerOf } from '#s/com/attr/Attribute';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { PlayerKingEquip } from '#types/proto';
import { WZTZM } from '../WZTZM';
import { WZTZ } from './WZTZ';

const CHANGES = [EId.On_WZTZ_Data_Change, EId.On_WZTZ_Id_Change, EId.On_Avatar_Update, EId.On_Bag_Item_Change];
const DETAILS_Y = 100;

/** A page about the suit that the window has chosen. It draws itself while it is shown. */
export abstract class KingPage extends CmpBse {
  iBg!: Sprite;
  nFV!: ZhanLiNode;

  protected readonly model = WZTZM.I;

  protected get suit(): number {
    return WZTZ.I?.curId ?? 1;
  }

  override onLoad(): void {
    this.addEach(CHANGES, () => this.enabledInHierarchy && this.refresh());
  }

  override onEnable(): void {
    this.refresh();
  }

  protected abstract draw(record: PlayerKingEquip): void;

  protected showPower(sets: Attribute[], subtitles: string[] = []): void {
    this.nFV.show(powerOf(sets), () => Views.AttrDetail.Show(sets, '战力详情', subtitles, DETAILS_Y));
  }

  /** Tells the player when it is not. */
  protected isOpen(): boolean {
    const limit = this.model.gLimit(this.suit);
    if (limit) MsgToast.Show(limit);
    return !limit;
  }

  private refresh(): void {
    const record = this.model.gInfo(this.suit);
    if (!record) return;
    setSprite(this.iBg, `i/m/role/wztz/bg_suit_${this.suit}`);
    this.draw(record);
  }
}
