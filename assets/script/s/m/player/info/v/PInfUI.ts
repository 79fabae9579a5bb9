import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RoleN } from '#s/m/role/RoleN';
import type { S2COwnerInfo } from '#types/proto';
import type { PInfo } from './PInfo';

type Opening = [tab?: number, userId?: number, context?: string];

/** The window of another player. It fetches the player's record and hands it to its pages. */
export class PInfUI extends WinBig {
  static get I(): PInfUI | null {
    return UIMgr.I.bigWindow(PInfUI);
  }

  card!: PInfo;

  userId = 0;
  context = '';

  override init(opening: Opening): void {
    E.I.addE(EId.On_BShowOwnerInfo, this.showRecord, this);
    this.changeTab(opening[0], opening);
  }

  override changeTab(tab = 0, [, userId, context = '']: Opening = []): void {
    super.changeTab(tab);
    if (!userId) return;
    Object.assign(this, { userId: Number(userId), context });
    this.card.node.active = false;
    RoleN.I.C2SOtherInfo(userId);
  }

  private showRecord(record: S2COwnerInfo): void {
    if (record.UserId !== this.userId) return;
    this.card.node.active = true;
    if (this.context === 'shenyu2') this.card.stDataSY(record, this.context);
    else this.card.stData(record, this.context);
  }
}
