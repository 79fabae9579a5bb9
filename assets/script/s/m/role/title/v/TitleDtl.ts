import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowSourceItemMulti } from '#s/com/item/sourceLinks';
import type { S2COwnerInfo } from '#types/proto';
import { RoleN } from '../../RoleN';
import { showFigure } from '../../showFigure';
import type { TitleSheet } from './TitleSheet';

export interface ShownTitle {
  titleId: number;
  titleLevel: number;
  playerId: number;
}

const ON_PAPER = 2;

/** A title that somebody has shown in the chat, on its owner. */
export class TitleDtl extends WinSm<WinFS1> {
  static Show(shown: ShownTitle): void {
    UIMgr.I.showWinFSmall1<TitleDtl>({ prefabName: 'p/m/title/TitleDtl', title: '称号详情' }, shown);
  }

  sheet!: TitleSheet;
  srcList!: Node;
  /** Says that no item brings it. */
  tujingwu!: Node;

  override onShow([{ titleId, titleLevel, playerId }]: [ShownTitle]): void {
    const itemId = Config.I.Cfg_SkinTitle[titleId]?.UnlockItem;
    this.sheet.show(titleId, Number(titleLevel));
    this.tujingwu.active = !itemId;
    if (itemId) ShowSourceItemMulti(itemId, this.srcList, (hasOpened) => hasOpened && this.colse(), ON_PAPER);
    this.addE(EId.On_BShowOwnerInfo, (owner) => owner.UserId === Number(playerId) && this.showOwner(owner));
    RoleN.I.C2SOtherInfo(playerId);
  }

  private showOwner(owner: S2COwnerInfo): void {
    showFigure(this.sheet.img_role, AiaMgr.I.getRoleNodeByRoleModel(RoleM.I.GetUser(owner)), false);
  }
}
