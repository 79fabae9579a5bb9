import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { WorldStrFormat } from '#m/uts/texts';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import type { RHead } from '#s/com/RHead';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { JhFightHpData, S2CJungleTeam } from '#types/proto';
import { CpState } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLSLN } from '../XLSLN';
import { XLTeam } from './XLTeam';
import { XLTmIt } from './XLTmIt';

/** The guards of a checkpoint, and the challenge. */
export class XLGuKa extends WinSm<WinFS1> {
  static Show(cpId: number, state: CpState): void {
    const title = `第${XLSLM.I.placeOf(cpId)}关`;
    UIMgr.I.showWinFSmall1<XLGuKa>({ prefabName: 'p/m/fuBen/xlsl/XLGuKa', title }, cpId, state);
  }

  head!: RHead;
  nickLab!: Label;
  lvLab!: Label;
  power!: ZhanLiNode;
  listCpt!: List;

  private cpId = 0;
  private cpState = CpState.ahead;
  private units: JhFightHpData[] = [];

  override onShow([cpId, state]: [number, CpState]): void {
    [this.cpId, this.cpState] = [cpId, state];
    this.addE(EId.On_XL_BatArr, this.showGuards);
    XLSLN.I.getBatArr(cpId);
  }

  renderUnit(item: Node, index: number): void {
    item.need('', XLTmIt).setDt(this.units[index]);
  }

  challenge(): void {
    if (this.cpState === CpState.current)
      SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.ask());
    else MsgToast.ShowWithColor('已通过该关卡');
  }

  private ask(): void {
    if (isKeptByFight('战斗中，请稍后')) return;
    const closing = (next: () => void) => () => {
      if (this.isValid) this.colse();
      next();
    };
    const fight = closing(() => XLSLN.I.fight(this.cpId));
    if (!XLSLM.I.hadEmptyPos()) fight();
    else
      MsgBox.Ask('队伍存在空位，是否直接挑战', fight, {
        cross: true,
        btnCancel: { text: '队伍设置', func: closing(XLTeam.Show) },
        yes: '开始挑战',
      });
  }

  private showGuards({ CpId, User, Items }: S2CJungleTeam): void {
    if (CpId !== this.cpId || !User) return;
    this.head.HdOtherS(User.ShowHead, User.ShowHeadFrame);
    this.nickLab.string = WorldStrFormat(User.World) + User.Nick;
    this.lvLab.string = `${User.Param}级`;
    this.power.init({ numFP: User.Fv, showType: E_ZhanLiShowType.e_hideBtn | E_ZhanLiShowType.e_hideFpTip });
    this.units = Items.toSorted((a, b) => a.UnitType - b.UnitType);
    this.listCpt.numItems = this.units.length;
  }
}
