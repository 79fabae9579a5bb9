import { Label, type Node, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapID } from '#m/cfg/mapKinds';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { numbersOf } from '#m/uts/itemTexts';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import { SceQut } from '#s/com/SceQut';
import { TimeActId } from '#s/m/actNte/kinds';
import { HubPage } from '../../../v/HubPage';
import { JXSCM, JXSCState } from '../../JXSCM';
import { JXSCN } from '../../JXSCN';

/** The ranges first, then the default. */
const bands = () =>
  Config.I.Cfg_Act_JXSC_RankPrize.toSorted((a, b) => numbersOf(b.Rank).length - numbersOf(a.Rank).length);

/** The extreme survival's page: its hours, rank prizes and sign-up. */
export class Extrem extends HubPage {
  hours!: Label;
  state!: Label;
  times!: Label;
  prizes!: List;
  signBtn!: Node;
  closedBtn!: Node;

  private layer = 1;

  override onLoad(): void {
    const changes = [EId.On_S2CJXSCInterval, RoleM.I.getAttrEId('JXSC_Join_Times')];
    this.addEach(changes, this.uptPerS);
    this.addE(EId.On_S2CJXSCStageChange, () => JXSCN.I.interval());
  }

  override stData(): void {
    JXSCN.I.interval();
    this.hours.string = Config.I.Cfg_Active_Data[TimeActId.survival]?.OpenTimeDesc ?? '';
    this.prizes.numItems = bands().length;
    this.uptPerS();
  }

  override uptPerS(): void {
    const { intervalD, timesLeft, stateData } = JXSCM.I;
    const isOpen = JXSCM.I.isOpen();
    const isOver = (stateData?.Stage ?? 0) > JXSCState.SignUp;
    this.signBtn.active = isOpen;
    this.closedBtn.active = !isOpen;
    this.closedBtn.need('Label', Label).string = isOver ? '今日报名已结束' : '尚未开启';
    this.times.string = `今日剩余次数：${timesLeft}`;
    if (!intervalD) return;
    this.state.string = isOpen
      ? `报名截止还有 ${toDateFormat(intervalD.End, 'i:s')}`
      : `距离下次报名 ${toDateFormat(intervalD.Start, 'H:i:s')}`;
  }

  chooseLayer({ node }: Toggle): void {
    this.layer = Number(node.name) + 1;
    this.prizes.numItems = bands().length;
  }

  renderBand(item: Node, index: number): void {
    const { Rank, FuirstRewards, SecondRewards } = bands()[index];
    const [from, to] = numbersOf(Rank);
    const places = from === to ? `第${from}名` : `第${from}-${to}名`;
    item.need('places', Label).string = to === undefined ? '参与奖' : places;
    ShowItems(item.need('items'), RewardM.I.gReward(this.layer === 1 ? FuirstRewards : SecondRewards));
  }

  signUp(): void {
    if (!JXSCM.I.isOpen()) MsgToast.Show('当前不在报名时间');
    else if (!JXSCM.I.timesLeft) MsgToast.Show('今日进入次数已用完');
    else SceQut.Show(MapID.Extrem_1, () => JXSCN.I.signUp());
  }
}
