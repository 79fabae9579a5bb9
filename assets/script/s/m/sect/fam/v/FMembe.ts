import { escapeRichText, type Label, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { inGreen } from '#m/uts/tints';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { FamilyMember } from '#types/proto';
import { FamilyPos } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { fullName } from '../../texts';
import type { SectLd } from '../../zongm/v/SectLd';
import type { SectMb } from '../../zongm/v/SectMb';
import { actionsOn } from '../Family';
import { DEPUTIES } from '../ids';
import { asked } from './asked';
import { FamApy } from './FamApy';
import { FamMIt } from './FamMIt';
import { SFaSList } from './SFaSList';

/** The menu follows its row for this far, and then closes. */
const SLACK = 10;
const LOWEST_MENU = -330;

const online = (members: readonly FamilyMember[]) => members.filter(({ OfflineTime }) => !OfflineTime).length;

/** The family's members, and the menu of what the own post may do to each. */
export class FMembe extends CmpBse {
  leader!: SectLd;
  deputies: SectMb[] = [];
  lbl_JYNum!: Label;
  lbl_DZNum!: Label;
  btn_JS!: Node;
  Scr_list!: List;
  /** Its entries are named after their actions. */
  n_CZN!: Node;
  Members: FamilyMember[] = [];
  Accuse = 0;
  clickUserId = 0;
  clickUserName = '';

  private own?: FamilyMember;
  private tapped: { row: Node; from: number } | null = null;

  override onLoad(): void {
    this.addE(EId.On_Sect_FamInfo, this.draw);
    this.addE(EId.On_Fam_ClickU, this.openMenu);
    this.addE(EId.On_Sect_FanRefresh, this.refreshUI);
  }

  override onEnable(): void {
    this.draw();
    this.refreshUI();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.tapped) return;
    const y = this.heightOf(this.tapped.row);
    if (Math.abs(y - this.tapped.from) > SLACK) this.closeMenu();
    else this.n_CZN.y = Math.max(y, LOWEST_MENU);
  }

  refreshUI(): void {
    this.closeMenu();
    if (!this.node.activeInHierarchy) return;
    SectM.I.clecrSectListInfo();
    SectN.I.CFamInfo();
  }

  renderRow(item: Node, index: number): void {
    item.need('', FamMIt).setData(this.Members[index], this.Accuse, index);
  }

  closeMenu(): void {
    this.tapped = null;
    this.n_CZN.active = false;
  }

  showCard(): void {
    this.closeMenu();
    showPlayer(this.clickUserId);
  }

  impeach(): void {
    SectN.I.CFamAccuse();
  }

  handOver(): void {
    MsgBox.Ask(asked('确定转让族长吗？'), this.moveTo(FamilyPos.head));
  }

  makeDeputy(): void {
    this.moveTo(FamilyPos.deputy)();
  }

  makeMember(): void {
    this.moveTo(FamilyPos.member)();
  }

  expel(): void {
    const name = inGreen(escapeRichText(this.clickUserName));
    MsgBox.Ask(asked('确认将 ') + name + asked(' 从家族中开除？'), this.moveTo(FamilyPos.expelled));
  }

  leave(): void {
    MsgBox.Ask(asked('确定退出家族吗？'), () => SectN.I.CFamLeave());
  }

  dissolve(): void {
    MsgBox.Ask(asked('确定解散家族吗？'), () => SectN.I.CFamDel());
  }

  openFamilies(): void {
    SFaSList.show();
  }

  openApplications(): void {
    if ((this.own?.Pos ?? 0) >= FamilyPos.deputy) FamApy.show();
    else MsgToast.ShowWithColor('族长或副族长可审批加入家族审批！');
  }

  /** For the member who is tapped now, whoever is by the time of the answer. */
  private moveTo(post: FamilyPos): () => void {
    const userId = this.clickUserId;
    return () => SectN.I.CFamChangePos(userId, post);
  }

  private heightOf(row: Node): number {
    return this.node.toLocal(row.toWorld()).y;
  }

  private openMenu({ data }: { data: FamilyMember }): void {
    const row = this.Scr_list.node
      .need('view/content')
      .children.find((each) => each.active && each.getComponent(FamMIt)?.itemData === data);
    if (this.tapped || !this.own || !row) return void this.closeMenu();
    const offered = ['card', ...actionsOn(this.own, data)];
    this.clickUserId = data.Id;
    this.clickUserName = fullName(data);
    this.tapped = { row, from: this.heightOf(row) };
    this.n_CZN.y = Math.max(this.tapped.from, LOWEST_MENU);
    for (const entry of this.n_CZN.children) entry.active = entry.name === 'ground' || offered.includes(entry.name);
    this.n_CZN.active = true;
  }

  private draw(): void {
    const family = SectM.I.family.getFamInfo();
    if (!family?.Members.length) return;
    const { Members, AccuseEndTime } = family;
    const deputies = Members.filter(({ Pos }) => Pos === FamilyPos.deputy);
    this.closeMenu();
    this.own = Members.find(({ Id }) => Id === RoleM.I.d.UserId);
    this.btn_JS.active = this.own?.Pos === FamilyPos.head;
    this.leader.setFamData(Members.find(({ Pos }) => Pos === FamilyPos.head));
    for (const [at, card] of this.deputies.entries()) card.setFamData(deputies[at]);
    this.lbl_JYNum.string = `（${online(deputies)}/${DEPUTIES}）`;
    this.lbl_DZNum.string = `（${online(Members)}/${Members.length}）`;
    this.Members = Members.toSorted((a, b) => b.Pos - a.Pos || b.Exp - a.Exp);
    this.Accuse = AccuseEndTime;
    this.Scr_list.numItems = Members.length;
  }
}
