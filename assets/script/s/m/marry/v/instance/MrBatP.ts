import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { SetGrey } from '#m/uts/sprites';
import { BagM } from '#s/m/bag/BagM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { GREEN, RED, say } from '../com/helpers';
import { MrBatIt } from './MrBatIt';

/** The couple's instance: its stages and prizes, the invitation, and the sweep. */
export class MrBatP extends WinBig {
  static Show(): void {
    if (MarryM.I.getPartner()) UIMgr.I.showWindowFrameBig<MrBatP>({ prefabName: 'p/m/marry/MrBatP' });
    else say('结缘后开启');
  }

  record!: Label;
  jumps!: Label;
  list!: List;
  partner!: Label;
  times!: Label;
  buttons!: Node;

  override init(): void {
    const model = MarryM.I;
    this.jumps.string = model
      .getWedInsJump()
      .map(({ Round, Jump }) => `${Round}回合内取胜跳过${Jump}关`)
      .join('　');
    this.addEach([EId.On_Marry_State, EId.On_S2CPartnerOnline], () => this.upUi());
    this.upUi();
    this.list.scrollTo(Math.max(0, model.state.InsMaxStage - 2), 0);
  }

  render(item: Node, index: number): void {
    item.need('', MrBatIt).setData(MarryM.I.getWedInstance()[index]);
  }

  invite(): void {
    if (!this.hasRunsLeft()) return;
    if (BagM.I.getBagIsFull()) BagM.I.BagSkip();
    else SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && MarryN.I.CSWedInsInvite());
  }

  sweep(): void {
    if (this.hasRunsLeft()) MarryN.I.CSOneKeyWeddingIns();
  }

  private hasRunsLeft(): boolean {
    if (!MarryM.I.runsLeft()) say('今日挑战次数已用完');
    return MarryM.I.runsLeft() > 0;
  }

  private upUi(): void {
    const model = MarryM.I;
    const { InsMaxStage, PartnerOnline } = model.state;
    this.record.string = InsMaxStage ? `最高通关：第${InsMaxStage}关` : '尚无通关记录';
    this.partner.string = `${RoleM.I.d.MarryPartnerName}（${PartnerOnline ? '在线' : '离线'}）`;
    this.partner.node.color = PartnerOnline ? GREEN : RED;
    this.times.string = `${model.runsLeft()}/${Config.I.Cfg_Config_Wedding.InsTimes}`;
    this.times.node.color = model.runsLeft() ? GREEN : RED;
    SetGrey(this.buttons, !model.runsLeft());
    this.list.numItems = model.getWedInstance().length;
  }
}
