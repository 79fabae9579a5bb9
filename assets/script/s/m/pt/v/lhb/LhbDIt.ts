import type { Label, Node, Sprite } from '#engine';
import { Button } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { labGray } from '#m/uts/labels';
import { decimalAdjust } from '#m/uts/numbers';
import { setState } from '#m/uts/sprites';
import { CashCondition, CashType, FEN_PER_YUAN } from '#s/m/pt/ids';
import type { CpsRPRole, CpsRPTier } from '#types/proto';

function isBarred({ Type, Need, ConditionType, ConditionParam }: CpsRPTier, role: CpsRPRole | undefined): boolean {
  const lacks = (yuan: number) => (role?.XianJin ?? 0) < Math.round(yuan * FEN_PER_YUAN);
  if (!(Type in CashType)) return false;
  if (lacks(Need)) return true;
  if (ConditionType === CashCondition.level) return (role?.Level ?? 0) < ConditionParam;
  return ConditionType === CashCondition.balance && lacks(ConditionParam);
}

/** An exchange tier. */
export class LhbDIt extends CmpBse {
  ground!: Sprite;
  icon!: Sprite;
  amountLb!: Label;
  priceTag!: Sprite;
  priceLb!: Label;
  conditionTag!: Sprite;
  conditionLb!: Label;
  mark!: Node;
  onChosen: ((tier: CpsRPTier) => void) | null = null;
  private tier?: CpsRPTier;

  setData(tier: CpsRPTier, role?: CpsRPRole): void {
    const { Type, Coin, Need, ConditionType, ConditionParam } = tier;
    const isJade = Type === CashType.jade;
    this.tier = tier;
    this.conditionTag.node.active = Boolean(ConditionType && ConditionParam);
    this.conditionLb.string = ConditionType === CashCondition.level ? `${ConditionParam}级` : `需${ConditionParam}元`;
    this.icon.node.active = isJade;
    this.priceTag.node.active = isJade;
    this.amountLb.string = isJade ? `x${Coin}` : `${Need}元`;
    this.priceLb.string = `${decimalAdjust(Need, 2)}元`;
    this.sltState(false);
    this.setState(Number(isBarred(tier, role)));
  }

  sltState(isSelected: boolean): void {
    this.mark.active = isSelected;
  }

  /** 1 greys it. */
  setState(state: number): void {
    this.node.need('', Button).interactable = !state;
    for (const sprite of [this.ground, this.conditionTag, this.icon, this.priceTag]) setState(sprite, state);
    labGray(this.amountLb.node, state, '#ff584a');
    this.priceLb.node.color = state ? '#ffffff' : '#fffa6a';
  }

  press(): void {
    const { tier } = this;
    if (!tier) return;
    if (tier.ConditionType === CashCondition.level && RoleM.I.getSLevel() < tier.ConditionParam)
      MsgToast.Show('等级不足');
    else this.onChosen?.(tier);
  }
}
