import { act, type Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';
import { ActM } from '#s/m/activy/ActM';
import { placesUpTo } from '#s/m/activy/rankPrizes';
import { BagAni } from '#s/m/bag/BagAni';
import { RankChild, XBRK_TYPE } from '../../kinds';
import { XBActM } from '../../XBActM';
import { XBActN } from '../../XBActN';

/** An item that is an appearance, and so shows its figure. */
const APPEARANCE = 3;
const BOB = { height: 10, seconds: 0.5 };

/** The button of a hunt's rank board, with a bubble that shows what the first place wins. */
export class FirstPrize extends CmpBse {
  bubble!: Node;
  icon!: Node;
  figure!: Node;
  itemName!: Label;

  title = '寻宝榜';
  board = XBRK_TYPE.XunBao;
  rankActId = 0;

  override onLoad(): void {
    this.addE(EId.On_uptActRankData, this.draw);
  }

  /** The ranking is a child of the hunt. Without one, all of this stays away. */
  show(actId: number, kind = RankChild.hunt): void {
    this.rankActId = ActM.I().getChildActIdByType(actId, kind);
    this.node.active = this.rankActId > 0;
    const settings = Config.I.Cfg_ActRank_Data[this.rankActId];
    if (settings) XBActN.I.c_actRk(this.rankActId, [], placesUpTo(settings.RankAll));
    this.draw();
  }

  openBoard(): void {
    Views.ZQXBB.Show(this.title, this.rankActId, this.board);
  }

  close(): void {
    this.bubble.active = false;
    this.icon.stopAllActions();
    this.itemName.string = '';
  }

  private draw(news?: { ActId: number }): void {
    if (!this.rankActId || (news && news.ActId !== this.rankActId)) return;
    const [first] = String2Items(XBActM.I.getRkData(this.rankActId)[0]?.rwdCfg ?? '');
    const item = Config.I.GetCfgItem(first?.id ?? 0);
    this.bubble.active = Boolean(item);
    if (!item || this.itemName.string === item.Name) return;
    this.itemName.string = item.Name;
    this.figure.clearChildren();
    this.icon.stopAllActions();
    this.icon.active = item.DetailType !== APPEARANCE;
    if (!this.icon.active) {
      this.figure.addChild(Object.assign(BagAni.GetSkinByIdWithCbPan(item.Id), { scale: 0.6 }));
      return;
    }
    BgItem.fillSlot(this.icon, { IId: item.Id }, { needName: false });
    const by = (height: number, times = 1) => act.moveBy(BOB.seconds * times, 0, height);
    this.icon.y = 0;
    this.icon.runAction(act.repeatForever(act.sequence(by(-BOB.height), by(2 * BOB.height, 2), by(-BOB.height))));
  }
}
