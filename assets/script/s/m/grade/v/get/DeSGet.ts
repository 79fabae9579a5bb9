import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Items2String, String2Items } from '#m/uts/itemTexts';
import { num2Word } from '#m/uts/numbers';
import { ShowItems } from '#s/com/item/itemLists';
import { GCfg } from '../../GCfg';
import { GradeM } from '../../GradeM';
import { standLook } from './standLook';

/** The kind that shows a level still to be reached, while its prize is multiplied. */
const OFFER = 1;

/** A level's figure and prize: after a break-through, or as the offer of a multiple-prize window. */
export class DeSGet extends CmpBse {
  /** Takes the arguments of `upUi`. */
  static Show(...args: Parameters<DeSGet['upUi']>): void {
    UIMgr.I.showPrefab('p/m/grade/com/DeSGet', GmMgr.I.defaultUI, (node) => node.need('', DeSGet).upUi(...args));
  }

  title!: Label;
  Anim!: Node;
  lookName!: Label;
  caption!: Label;
  prizes!: Node;

  private onClosed: (() => void) | null = null;

  /** Without a level it shows the one reached. */
  upUi(type: number, onClosed: (() => void) | null = null, kind = 0, level = 0): void {
    const model = GradeM.T(type);
    const shown = level || (model.getUserGrade()?.L ?? 0);
    const look = model.gAnimD()?.find((each) => each.level === shown);
    const { Prize = '', PrizeTimes = 0 } = GCfg.levelRow(type, shown) ?? {};
    const rank = `${num2Word(shown)}阶`;
    this.onClosed = onClosed;
    this.title.string = kind === OFFER ? '限时进阶' : '突破成功';
    this.lookName.string = `${rank}·${look?.name ?? ''}`;
    this.caption.node.active = Prize !== '';
    const times = kind === OFFER ? 1 : model.paidTimes;
    const won = times > 1 ? `突破奖励（${times}倍）` : '突破奖励';
    this.caption.string = kind === OFFER ? `限时突破至${rank}，以下奖励可得${PrizeTimes}倍` : won;
    const prizes = String2Items(Prize).map(({ id, num }) => ({ id, num: num * times }));
    ShowItems(this.prizes, Items2String(prizes));
    if (look) standLook(this.Anim, type, look.animId, model.getSkinOffsetYById(look.skinId));
  }

  closeUI(): void {
    const { onClosed } = this;
    this.colse();
    onClosed?.();
  }
}
