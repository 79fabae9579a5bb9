import type { EditBox, Label, Node, Sprite, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gtSVIP } from '#m/uts/gameTexts';
import { Items2String } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { checkText } from '#s/m/set/nameCheck';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { isGuided, openDialog, say } from '../com/helpers';

/** A vow for the wall, and the betrothal gift that it asks for. */
export class PubMar extends WinSm<WinFS1> {
  static Show(): void {
    openDialog('PubMar', '发布誓言');
  }

  ebox_vow!: EditBox;
  togC_name!: Node;
  lbl_gift: Label[] = [];
  giftIcons: Sprite[] = [];
  btn_push!: Node;

  private checkIndex = 0;

  override onShow(): void {
    const gifts = MarryM.I.getBetGift();
    this.lbl_gift.forEach((label, at) => {
      this.togC_name.children[at].active = at in gifts;
      if (!gifts[at]) return;
      label.string = gifts[at].num;
      setItemIcon(this.giftIcons[at], gifts[at].id);
    });
    this.ebox_vow.string = MarryM.I.getDefVows().Vows;
    this.ebox_vow.node.on('editing-did-began', this.onEditBegan, this);
    if (isGuided()) E.I.onE(EId.On_XSYD, this.Do());
  }

  onEditBegan(): void {
    const { isMeet, NeedV } = MarryM.I.getVowsCusVip();
    if (isMeet) return;
    say(`SVIP${gtSVIP(NeedV)}可编辑誓言`);
    this.ebox_vow.blur();
  }

  onTogCheck({ node }: Toggle): void {
    this.checkIndex = Number(node.name);
  }

  publish(): void {
    const model = MarryM.I;
    const text = this.ebox_vow.string;
    const { minNum, maxNum } = model.getVowsLens();
    const faults = [
      text.length < minNum && '请输入祈缘誓言',
      text.length > maxNum && '祈缘誓言超过20个字符',
      text === '敏感词' && '祈缘誓言包含敏感字符',
    ].filter((fault) => fault !== false);
    for (const fault of faults) say(fault);
    if (faults.length) return;
    const gift = Items2String(model.getBetGift().slice(this.checkIndex, this.checkIndex + 1));
    const isOwnWords = model.getVowsCusVip().isMeet && !Config.I.Cfg_WeddingVows_Data.some(({ Vows }) => Vows === text);
    checkText(text, '祈缘宣言含有违法违规内容，请重新输入', () => {
      MarryN.I.CSPostWedTie(isOwnWords ? 0 : model.getDefVows().Id, text, gift);
      if (this.isValid) this.colse();
    });
  }

  private Do() {
    return [
      { Node: this.btn_push, tips: '发布', ren: 1 },
      { Node: Views.FndPtn.I?.WFS.closeBtnNode, tips: '关闭', NCom: true, nSecond: true },
    ];
  }
}
