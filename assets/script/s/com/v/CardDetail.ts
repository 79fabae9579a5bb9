import type { Label, Node, RichText, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { BookDat } from '#s/m/hdBook/BookDat';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { HdBoN } from '#s/m/hdBook/HdBoN';
import { flash } from '#s/uts/flash';
import { AttrModel } from '../attr/AttrModel';
import type { ZhanLiNode } from '../ZhanLiNode';
import type { AttrBlock } from './AttrBlock';
import type { CardCell } from './CardCell';
import type { CostRow } from './CostRow';

const ACTIVATED = { sheet: 'e/medal/ui_7101', y: 142, scale: 1 };
const RAISED = { sheet: 'e/story/ui_6081', y: 30, scale: 1.2 };
const EFFECT_FRAME_RATE = 20;

/** The popup in which a card is activated, starred and strengthened. It opens with the card, or with its id. */
export class CardDetail extends WinSm<WinFS1> {
  /** What the player calls such a card. */
  noun = '图鉴';

  zhanNd!: ZhanLiNode;
  cardNd!: CardCell;
  cardAni!: Node;
  togCon!: Node;
  /** The star tab and the strengthening tab, and their dots. */
  toggles: Toggle[] = [];
  redArr: Node[] = [];
  currTl!: Label;
  currRt!: RichText;
  currStar!: Node;
  nextNd!: Node;
  nextTl!: Label;
  nextLy!: AttrBlock;
  nextStar!: Node;
  costIm!: CostRow;
  btnAct!: Node;
  btnStar!: Node;
  btnUp!: Node;
  fullNd!: Node;

  private cardId = 0;
  private strengthens = false;

  private get card(): BookDat | undefined {
    return HdBoM.I.ownCard(this.cardId);
  }

  override onShow([card]: [BookDat | number]): void {
    this.cardId = typeof card === 'number' ? card : card.id;
    this.addEach([EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength, EId.On_Bag_Item_Change], () => this.draw());
    this.draw();
  }

  onTab(toggle: Toggle): void {
    const strengthens = toggle === this.toggles[1];
    if (strengthens === this.strengthens) return;
    if (this.card?.act) {
      this.strengthens = strengthens;
      this.draw();
    } else {
      this.toggles[Number(this.strengthens)].isChecked = true;
      MsgToast.ShowWithColor(`请先激活${this.noun}`);
    }
  }

  jCost(): void {
    const effect = this.card?.act ? RAISED : ACTIVATED;
    if (this.costIm.ensure()) HdBoN.I.C2SPhotoBookLevelUp(this.cardId, () => this.plyAni(effect));
  }

  upCost(): void {
    if (this.costIm.ensure()) HdBoN.I.CStrength(this.cardId, 0, () => this.plyAni(RAISED));
  }

  private draw(): void {
    const { card, strengthens } = this;
    if (!card) return;
    const { id, L, SL, act } = card;
    const setOf = (of?: BookDat) => (strengthens ? of?.stregAttr : of?.Attr);
    const titleOf = (of?: BookDat) => `${card.n}${strengthens ? `LV${of?.SL}` : `·${of?.L}`}`;
    const isTop = Boolean(strengthens ? card.IsStregMax : card.IsMax);
    const next = HdBoM.I.gtBookDat(id, L + 1, SL + 1);
    const shown = act ? card : next;
    this.cardNd.stData(0, card);
    this.zhanNd.show(setOf(card)?.fightValue ?? 0);
    this.togCon.active = card.IsStregMax !== undefined;
    this.currTl.string = titleOf(shown);
    this.currRt.string = AttrModel.GetColorStr(setOf(shown), 1, '\n', '#8d4a2c', '#12a710');
    this.nextNd.active = act && !isTop;
    this.nextTl.string = titleOf(next);
    this.nextLy.show(setOf(card), setOf(next));
    this.currStar.active = this.nextStar.active = !strengthens;

    this.costIm.node.active = !isTop;
    if (strengthens) this.costIm.setData(card.StrengthItem, card.StrengItmNum ?? 0);
    else this.costIm.setData(card.UnlockItem, card.ItemNum);
    this.btnAct.active = !act;
    this.btnStar.active = act && !isTop && !strengthens;
    this.btnUp.active = act && !isTop && strengthens;
    this.fullNd.active = isTop;
    for (const dot of [this.redArr[0], this.btnAct.need('red'), this.btnStar.need('red')]) dot.active = card.canStar;
    for (const dot of [this.redArr[1], this.btnUp.need('red')]) dot.active = card.canStrengthen;
  }

  private plyAni({ sheet, y, scale }: typeof RAISED): void {
    if (!this.isValid) return;
    this.cardAni.y = y;
    this.cardAni.scale = scale;
    flash(this.cardAni, sheet, EFFECT_FRAME_RATE);
  }
}
