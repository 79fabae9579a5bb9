import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { FamAIt } from '#s/m/sect/fam/v/FamAIt';
import { Msg, type S2CGetFTInfo } from '#types/proto';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';
import { ClMbIt } from './ClMbIt';
import { ClMdTm } from './ClMdTm';
import { ClTmBf } from './ClTmBf';
import { ClTmLs } from './ClTmLs';

const CLAN_APPLICATION = 1;

/** The own clan team: members, applications, and the ways to its buff, its name and the other teams. */
export class ClWrDt extends CmpBse {
  nameLab!: Label;
  declaration!: Label;
  power!: Label;
  buffLab!: Label;
  applicantsTab!: Toggle;
  members!: List;
  applicants!: List;
  noApplicants!: Label;

  private info: S2CGetFTInfo = new Msg.S2CGetFTInfo();

  private get isLeader(): boolean {
    return this.info.Members[0]?.Id === RoleM.I.userID;
  }

  override onLoad(): void {
    RedDot.Add(RId.FT_Tab_Red, this.applicantsTab.node);
    this.addE(EId.On_S2CGetFTInfo, this.show);
    ClaN.I.gFtInfo();
  }

  onTab(): void {
    const { isChecked } = this.applicantsTab;
    const { Applicants } = this.info;
    this.members.node.active = !isChecked;
    this.applicants.node.active = isChecked;
    if (isChecked) this.applicants.numItems = Applicants.length;
    else this.members.numItems = ClaM.I.MaxMember;
    this.noApplicants.node.active = Applicants.length === 0;
    this.noApplicants.string = this.isLeader ? '暂无入队申请' : '入队申请由队长处理';
  }

  renderMember(item: Node, seat: number): void {
    item.need('', ClMbIt).init(this.info.Members[seat], seat === 0);
  }

  renderApplicant(item: Node, index: number): void {
    item.need('', FamAIt).setData(this.info.Applicants[index], CLAN_APPLICATION);
  }

  showBuff(): void {
    ClTmBf.Show(this.info);
  }

  showTeams(): void {
    ClTmLs.Show();
  }

  rename(): void {
    if (this.isLeader) ClMdTm.Show(this.info);
    else MsgToast.ShowWithColor('只有队长可以改名');
  }

  leave(): void {
    const handOver = () => (this.info.Members.length > 1 ? '退出后队长将转交给下一位成员，' : '退出后战队将解散，');
    MsgBox.Ask(`${this.isLeader ? handOver() : ''}是否退出战队？`, () => ClaN.I.ExitFT());
  }

  private show(info: S2CGetFTInfo): void {
    this.info = info;
    this.nameLab.string = info.Name;
    this.declaration.string = info.Declaration;
    this.power.string = `总战力 ${ConvertNum(info.Members.reduce((sum, { FV }) => sum + FV, 0))}`;
    this.buffLab.string = `战队增益 ${info.PeopleNum}/${ClaM.I.MaxMember}`;
    this.onTab();
  }
}
