import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { gEnoughColor } from '#m/uts/colors';
import { SetGrey, setSprite, setState } from '#m/uts/sprites';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { ViewBlock } from '#s/uts/ViewBlock';
import { type MaterialEntry, MatM, type Unmet } from '../MatM';
import { MatN } from '../MatN';

const PICTURES = 'i/m/fuBen/material/';

function conditionText({ c1, c1_1, c2, c3, c4 }: Unmet): string {
  if (c1 !== '') return `${c1}转${c1_1}重开启`;
  if (c2 !== '') return `到达第${c2}关开启`;
  if (c3 !== '') return `开服第${c3}天开启`;
  return c4 === '' ? '即将开启' : `${c4}级开启`;
}

/** A material instance of the list. */
export class MatItm extends CmpBse {
  picture!: Sprite;
  title!: Sprite;
  stars!: Node;
  bar!: ProgressBar;
  barText!: Label;
  prizes!: Node;
  open!: Node;
  times!: Label;
  challengeBtn!: Node;
  dot!: Node;
  locked!: Node;
  condition!: Label;

  private entry!: MaterialEntry;

  show(entry: MaterialEntry): void {
    const { ID, MinStar, MaxStar, MinExp, MaxExp, FightN, IsLock, Cond } = entry;
    this.entry = entry;
    this.node.name = `material${ID}`;
    setSprite(this.picture, `${PICTURES}pic_${entry.Anim}`);
    setState(this.picture, IsLock);
    setSprite(this.title, `${PICTURES}name_${entry.NameSp}`);
    for (const [index, star] of this.stars.children.entries()) {
      star.active = index < MaxStar;
      setSprite(star.$Sprite, `i/com/kit/star-${index < MinStar ? 'on' : 'off'}`);
    }
    const isTop = MinStar >= MaxStar;
    this.bar.progress = isTop ? 1 : MinExp / (MaxExp || 1);
    this.barText.string = isTop ? '已满星' : `${MinExp}/${MaxExp}`;
    ViewBlock.ShowItems(this.prizes, Config.I.Cfg_Instance_Material_Data[ID]?.ShowPrize ?? '', false);
    this.open.active = !IsLock;
    this.locked.active = IsLock;
    this.times.string = String(FightN);
    this.times.node.color = gEnoughColor(FightN > 0);
    this.dot.active = FightN > 0;
    SetGrey(this.challengeBtn, FightN < 1);
    if (Cond) this.condition.string = conditionText(Cond);
  }

  challenge(): void {
    MatN.I.challenge(this.entry);
  }

  buy(): void {
    const { ID } = this.entry;
    const offer = () => {
      const now = MatM.I.bkDat.find((entry) => entry.ID === ID);
      return now && { id: now.PayTyp, num: now.VipPay, left: now.LB };
    };
    BuyTmsTip.Show(MatM.I.limitIdOf(ID), offer, () => MatN.I.buyNum(ID, 1));
  }
}
