import type { Label, Node, RichText, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { CashType, CHANNEL_RULES } from '#s/m/pt/ids';
import { LHBM } from '#s/m/pt/LHBM';
import type { CpsRPRole, CpsRPTier } from '#types/proto';
import { LhbDIt } from './LhbDIt';
import { LhbDOK } from './LhbDOK';

/** Spends the balance on jade or on a withdrawal. */
export class LhbDep extends CmpBse<number> {
  static show(playerId: number): void {
    UIMgr.I.openPanel('p/m/pt/lhb/LhbDep', GmMgr.I.tipsUI, { createData: playerId });
  }

  moneyLb!: Label;
  rules!: RichText;
  limit!: RichText;
  list!: List;
  private type = CashType.jade;
  private tiers: CpsRPTier[] = [];
  private selectedId = 0;

  private get role(): CpsRPRole | undefined {
    return LHBM.I.playerMap.get(this.createData ?? 0);
  }

  override start(): void {
    this.addE(EId.On_S2CCpsRPPlayerExchange, this.build);
    this.addE(EId.On_S2CCpsRPPlayerData, this.draw);
    this.build();
  }

  togSlt(toggle: Toggle): void {
    this.type = CashType.jade + Number(toggle.node.name);
    this.build();
  }

  itemClk({ Id }: CpsRPTier): void {
    this.selectedId = Id;
    this.list.updateAll();
  }

  renderTier(item: Node, index: number): void {
    const cell = item.need('', LhbDIt);
    cell.setData(this.tiers[index], this.role);
    cell.sltState(this.tiers[index].Id === this.selectedId);
    cell.onChosen = (tier) => this.itemClk(tier);
  }

  withdraw(): void {
    const tier = this.tiers.find(({ Id }) => Id === this.selectedId);
    if (!tier) MsgToast.Show('请选择提现档位');
    else
      LhbDOK.show(
        tier.Id,
        tier.Type,
        tier.Coin + (tier.Type === CashType.jade ? '仙玉' : '人民币'),
        tier.Need,
        this.role?.XianJin ?? 0,
      );
  }

  private build(): void {
    const config = LHBM.I.actCfgInfo;
    const isJade = this.type === CashType.jade;
    const times = isJade ? config?.LimitTiXianType1 : config?.LimitTiXianType2;
    this.tiers = (config?.ExchangeInfo ?? []).filter(({ Type }) => Type === this.type).sort((a, b) => a.Id - b.Id);
    this.selectedId = 0;
    this.rules.string = Config.I.getMsgC(isJade ? CHANNEL_RULES.jade : CHANNEL_RULES.cash);
    this.limit.string = config ? `${isJade ? '每日最多充值' : '每日最多提现'}<color='#12a710'>${times}</color>次` : '';
    this.draw();
  }

  private draw(): void {
    this.moneyLb.string = LHBM.I.rmbFormat(this.role?.XianJin ?? 0);
    this.list.numItems = this.tiers.length;
  }
}
