import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import type { FamilyMember } from '#types/proto';
import { FamilyPos } from '../../ids';
import { fullName, GREEN, lastSeen } from '../../texts';
import { daysOffline } from '../Family';
import { POST_ICONS } from '../ids';

/** One member of the family. */
export class FamMIt extends CmpBse {
  /** Marks the own row. */
  s_bg!: Node;
  s_ZW!: Sprite;
  Vip!: Node;
  n_HeadBG!: RHead;
  l_name!: Label;
  l_Ach!: Label;
  l_Bat!: Label;
  l_State!: Label;
  N_Tanhe!: Node;
  l_TH!: Label;
  itemData: FamilyMember | null = null;
  accuse = 0;
  index = 0;

  setData(member: FamilyMember, accuseEnd: number, index: number): void {
    const { Id, Pos, Head, HeadFrame, Exp, FV, VipLevel, HideVIP, OfflineTime } = member;
    const icon = POST_ICONS[Pos];
    this.itemData = member;
    this.index = index;
    this.node.name = `post${Pos}`;
    this.accuse = Pos === FamilyPos.head ? accuseEnd : 0;
    this.s_ZW.node.active = Boolean(icon);
    if (icon) setSprite(this.s_ZW, icon);
    this.s_bg.active = Id === RoleM.I.d.UserId;
    this.n_HeadBG.HdOtherS(Head, HeadFrame);
    NodVip.setVipItem(this.Vip, VipLevel, HideVIP, 0.75);
    this.l_name.string = fullName(member);
    this.l_Ach.string = `贡献 ${ConvertNum(Exp)}`;
    this.l_Bat.string = `战力 ${ConvertNum(FV)}`;
    this.l_State.string = OfflineTime ? lastSeen(OfflineTime) : '在线';
    this.l_State.node.color = OfflineTime ? '#ab9495' : GREEN;
    this.N_Tanhe.active = this.accuse > 0;
    this.uptPerS();
  }

  override uptPerS(): void {
    this.l_TH.string = this.accuse ? toDateFormat(this.accuse, 'H时i分s秒') : '';
  }

  operate(): void {
    const data = this.itemData;
    if (data) E.I.onE(EId.On_Fam_ClickU, { data, index: this.index, offline: daysOffline(data) });
  }
}
