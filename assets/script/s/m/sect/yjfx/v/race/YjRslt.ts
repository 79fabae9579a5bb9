import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeLimitEx } from '#m/uts/durations';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import type { ShowYJFXMatchData } from '#types/proto';
import { YJFXM } from '../../YJFXM';
import { YJFXN } from '../../YJFXN';

const red = (text: string) => `<color=#ff3e40>${text}</c>`;
const green = (text: string | number) => `<color=#46ff69>${text}</c>`;
const yellow = (text: string) => `<color=#f3f049>${text}</c>`;

/** The own sect's result, and what it brings. */
export class YjRslt extends CmpBse {
  static show(own: ShowYJFXMatchData): void {
    const callFunc = (node: Node) => node.need('', YjRslt).setData(own);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/YjRslt', parent: GmMgr.I.topUI, callFunc });
  }

  richTxt!: RichText;
  crossTit!: Node;
  finishing!: Node;
  rwdBox1!: Node;
  rwdBox2!: Node;

  setData({ Rank, Complete, Distance, UseTimes }: ShowYJFXMatchData): void {
    const { MatchCompleteRewardId } = Config.I.Cfg_Config_YJFX;
    ShowItems(this.rwdBox2, RewardM.I.gReward(YJFXM.I.getRkRwdId(Rank)));
    this.crossTit.active = this.finishing.active = Complete;
    if (Complete && MatchCompleteRewardId) ShowItems(this.rwdBox1, RewardM.I.gReward(MatchCompleteRewardId));
    const [head, way, prizes] = Complete
      ? [yellow('飞完全程！'), `总用时${green(TimeLimitEx(UseTimes))}`, `${yellow('冲线奖励')}和${yellow('排名奖励')}`]
      : [red('未飞完全程！'), `飞行距离${green(YJFXM.metres(Distance))}`, yellow('排名奖励')];
    this.richTxt.string = `您的仙宗${head}<br/>${way}，排名第 ${green(Rank)}<br/>您可获得${prizes}`;
  }

  toRanking(): void {
    this.end(true);
  }

  override colse(): void {
    this.end(false);
  }

  private end(toRanking: boolean): void {
    this.node.destroy();
    YJFXN.I.leave(true, toRanking);
  }
}
