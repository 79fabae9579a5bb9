import type { Label, Node, Prefab } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { askToSpend } from '#s/com/askToSpend';
import { PriceTag } from '#s/com/v/PriceTag';
import { CURRENCY } from '#s/m/shop/ids';
import type { MiJingBox } from '#types/proto';
import { BosFbnM } from '../../realm/BosFbnM';
import { BosFbnN } from '../../realm/BosFbnN';
import { showRewards } from '../com/rewardCells';

/** The mark of a reward cell that has none. */
const PLAIN = 0;

/** Opens a box of the secret realm: once for nothing, and again for ingots as often as the VIP level allows. */
export class BosFMO extends WinSm<WinFS1> {
  static Show(box: MiJingBox): void {
    UIMgr.I.showWinFSmall1<BosFMO>({ prefabName: 'p/m/boss/bosFbn/BosFMO', title: '珍宝开启' }, box);
  }

  heading!: Label;
  rewards!: Node;
  cell!: Prefab;
  times!: Label;
  clock!: Label;
  action!: Label;
  price!: Label;

  private box!: MiJingBox;

  override onShow([box]: [MiJingBox]): void {
    BosFbnM.I.isOpen = true;
    this.addE(EId.On_OutBossScene, this.colse);
    this.openBoxInfoCallback([box]);
    showRewards(this.rewards, this.cell, BosFbnM.I.getBosCfg(box.LayerId, box.BossId)?.ShowPrize4 ?? '');
  }

  override onDisable(): void {
    BosFbnM.I.isOpen = false;
  }

  openBoxInfoCallback([box]: readonly MiJingBox[]): void {
    const { LeftTimes, OpenTimes, Price } = box;
    this.box = box;
    this.times.string = `剩余开启次数：${LeftTimes}/${LeftTimes + OpenTimes}`;
    this.action.string = !LeftTimes ? '确定' : OpenTimes ? '再次开启' : '开启';
    const terms = !LeftTimes ? '珍宝已取尽' : Price ? `消耗${Price}元宝` : '本次免费';
    PriceTag.Show(this.price, LeftTimes && Price ? CURRENCY.ingot : 0, Price, terms);
    this.uptPerS();
  }

  override uptPerS(): void {
    const { BoxExpireTimestamp: end, LeftTimes } = this.box;
    this.clock.string = end && LeftTimes ? `${toDateFormat(end, 'i:s')}后消失` : '';
    if (end && end <= Now()) this.colse();
  }

  open(): void {
    if (!this.box.LeftTimes) {
      this.colse();
      return;
    }
    const { box } = this;
    const { BoxId, Price } = box;
    const send = () =>
      BosFbnN.I.openBox(BoxId, ({ Items }) => {
        if (!this.isValid) return;
        // Unless the new record has come before.
        if (this.box === box)
          this.openBoxInfoCallback([{ ...box, OpenTimes: box.OpenTimes + 1, LeftTimes: box.LeftTimes - 1 }]);
        this.heading.string = '已存入收益仓库';
        showRewards(this.rewards, this.cell, Items.map(({ IId, N }) => `${IId}:${PLAIN}:${N}`).join('|'));
      });
    const price = { id: CURRENCY.ingot, num: Price };
    if (Price) askToSpend({ key: 'BosFMO', price, deed: '再次开启珍宝' }, send);
    else send();
  }

  showTimesTip(): void {
    Views.OpnTip.Show();
  }
}
