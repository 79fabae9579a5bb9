import { act, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { yuanOf } from '#s/m/exChag/payFor';
import { RedDot } from '#s/m/redDot/RedDot';
import { PackState } from '../../kinds';
import type { LnxgItemData } from './LNXGM';
import { type Cartoon, ZXTPM } from './ZXTPM';

const HALF = 0.5;
const STAY = 3;
/** Where two figures that take turns wait, and how far to the side they pass. */
const BEHIND = 70;
const ASIDE = 130;

const glide = (x: number, y: number, scale: number) => act.parallel(act.moveTo(HALF, x, y), act.scaleTo(HALF, scale));

/** The card of one pack. */
export class LnxgCard extends CmpBse {
  background!: Sprite;
  SpriteImg!: Sprite;
  des!: Label;
  holders: Node[] = [];
  Layout1!: Node;
  Layout2!: Node;
  price!: Label;
  Btn!: Node;
  btnText!: Label;
  SpriteGet!: Node;

  private gid = 0;
  private action = () => {};

  setData(card: LnxgItemData, func: (card: LnxgItemData) => void): void {
    const { gid, state } = card;
    this.action = () => func(card);
    this.node.name = `pack${gid}`;
    this.SpriteGet.active = state === PackState.claimed;
    this.Btn.active = !this.SpriteGet.active;
    this.btnText.string = state === PackState.buyable ? '购买' : '领取';
    this.price.string = state === PackState.buyable ? `${yuanOf(gid) ?? ''}元` : '';
    RedDot.add1(this.Btn, { x: 52, y: 15 }, state === PackState.claimable);
    if (gid === this.gid) return;
    this.gid = gid;
    setSprite(this.background, card.bgImgPath);
    setSprite(this.SpriteImg, card.desImgPath);
    this.des.string = card.des;
    ShowItems(this.Layout1, card.reward1);
    ShowItems(this.Layout2, card.reward2);
    this.showFigures(card.AimInfos);
  }

  press(): void {
    this.action();
  }

  private showFigures(cartoons: readonly Cartoon[]): void {
    const takeTurns = cartoons.length > 1;
    for (const [index, holder] of this.holders.entries()) {
      const cartoon = cartoons.at(index);
      const figure = cartoon && ZXTPM.I.getAinNode(cartoon.funcId, cartoon.animId);
      holder.stopAllActions();
      holder.clearChildren();
      holder.x = 0;
      holder.y = 0;
      holder.scale = 1;
      holder.opacity = takeTurns ? 0 : 255;
      if (figure) holder.addChild(Object.assign(figure, { scale: 1.5 }));
    }
    if (takeTurns) this.enter(0);
  }

  private enter(index: number): void {
    const holder = Object.assign(this.holders[index], { x: 0, y: BEHIND, scale: 0.3 });
    holder.runAction(
      act.sequence(
        act.parallel(act.fadeTo(HALF, 255), glide(ASIDE, 20, 0.7)),
        glide(0, 0, 1),
        act.wait(STAY),
        act.call(() => this.enter(1 - index)),
        glide(-ASIDE, 20, 0.7),
        act.parallel(act.fadeTo(HALF, 0), glide(0, BEHIND, 0.3)),
      ),
    );
  }
}
