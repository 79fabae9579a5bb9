import { instantiate, isValid, type Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Items2String, String2Items } from '#m/uts/itemTexts';
import { NowS } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { Carousel } from '#s/com/v/Carousel';
import { canPay, ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { LogKind, OddsKind } from '#s/m/newAct/com/kinds';
import { PrbPev } from '#s/m/newAct/com/v/odds/PrbPev';
import { withhold } from '#s/m/newAct/fndBao/drawn';
import type { S2CGetNightData, S2CNightMake } from '#types/proto';
import { YHZYN } from '../../YHZYN';
import { YHZYCost } from './YHZYCost';

type Firework = Row<'Cfg_Night'>;

const BETWEEN_TAPS_MS = 800;
const BURSTS = 6;
const BURST_EVERY_MS = 300;
/** They go off at almost one height. */
const BURST_SWAY = 20;

/** The fireworks night: one of several fireworks is chosen, made from its materials, and goes up over the page. */
export class YHZYPan extends BaseActivity {
  flowerBox!: Node;
  flowerPfb!: Node;
  flowerNameLab!: Label;
  madeLab!: Label;
  fixedRwdBox!: Node;
  glRwdBox!: Node;
  materials!: Node;
  costPfb!: Node;
  effBox!: Node;
  RedDotL!: Node;
  RedDotR!: Node;
  makeRed!: Node;

  private readonly costCptArr: YHZYCost[] = [];
  private currCfg: Firework | null = null;
  private flowerCfg: Firework[] = [];
  private tappedAt = 0;
  private readonly ring = new Carousel(this, { spacing: 190, scale: 0.6 }, (index) => this.showUI(index));

  override onLoad(): void {
    this.addE(EId.S2CGetNightData, this.onData);
    this.addE(EId.S2CNightMake, this.onMade);
    this.addE(EId.On_Bag_Item_Change, this.refresh);
    this.ring.listen(this.flowerBox);
  }

  override Show(actId: number): void {
    super.Show(actId);
    YHZYN.I.getData(actId);
    if (!this.flowerCfg.length) this.initSlt();
  }

  toLeft(): void {
    this.ring.turn(1);
  }

  toRight(): void {
    this.ring.turn(-1);
  }

  make(): void {
    const row = this.currCfg;
    if (!row || this.ring.isMoving || !this.makeCheck(row, true)) return;
    const isTooSoon = NowS() - this.tappedAt < BETWEEN_TAPS_MS;
    if (isTooSoon || !YHZYN.I.makeYH(this.actId, row.Id)) MsgToast.Show('稍后再试');
    else this.tappedAt = NowS();
  }

  showOdds(): void {
    const drops = this.currCfg?.ShowDropItems;
    if (drops) PrbPev.Show(this.actId, OddsKind.given, 0, PrbPev.getGL(drops));
  }

  showLog(): void {
    Views.FndLog.Show('获奖记录', this.actId, LogKind.night);
  }

  /** The one that can be made and takes the most materials stands in the middle. */
  private initSlt(): void {
    this.flowerCfg = rowsOf(Config.I.Cfg_Night[this.actId]);
    const kinds = (row: Firework) => (this.makeCheck(row) ? String2Items(row.CostItems).length : 0);
    const most = Math.max(...this.flowerCfg.map(kinds));
    const first = this.flowerCfg.findIndex((row) => kinds(row) === most);
    const entries = this.flowerCfg.map((row) => {
      const node = instantiate(this.flowerPfb);
      node.active = true;
      setSprite(node.need('Sprite', Sprite), `i/m/newAct/dqd/${row.Showpics}`);
      this.flowerBox.addChild(node, 0, `firework${row.Id}`);
      return node;
    });
    this.ring.show(entries, Math.max(first, 0));
    if (entries.length) this.showUI(this.ring.index);
  }

  private makeCheck({ CostItems }: Firework, tells = false): boolean {
    return tells ? ensure(CostItems) : canPay(CostItems);
  }

  private showUI(index: number): void {
    const row = this.flowerCfg[index];
    this.currCfg = row;
    this.flowerNameLab.string = row.LittleName;
    ShowItems(this.fixedRwdBox, row.FixedItems);
    ShowItems(this.glRwdBox, Items2String(String2Items(row.ShowDropItems)));
    this.refresh();
  }

  private refresh(): void {
    const { currCfg, flowerCfg } = this;
    if (!currCfg) return;
    const materials = String2Items(currCfg.CostItems);
    for (const cell of this.costCptArr) cell.node.active = false;
    for (const { id, num } of materials) {
      const cell = this.costCptArr.find(({ itemId }) => itemId === id) ?? this.addCost();
      cell.node.active = true;
      cell.init(this.actId, id, num);
    }
    this.makeRed.active = this.makeCheck(currCfg);
    const at = this.ring.index;
    const canMakeAt = (index: number) => {
      const row = flowerCfg[(index + flowerCfg.length) % flowerCfg.length];
      return row !== currCfg && this.makeCheck(row);
    };
    this.RedDotL.active = canMakeAt(at - 1);
    this.RedDotR.active = canMakeAt(at + 1);
  }

  private addCost(): YHZYCost {
    const node = instantiate(this.costPfb);
    const cell = node.need('', YHZYCost);
    this.materials.addChild(node);
    this.costCptArr.push(cell);
    return cell;
  }

  private onData({ Tag, ActId, Times }: S2CGetNightData): void {
    if (!Tag && ActId === this.actId) this.madeLab.string = `本期已燃放${Times}次`;
  }

  private onMade(reply: S2CNightMake): void {
    if (reply.Tag || reply.ActId !== this.actId) return;
    this.onData(reply);
    const row = this.flowerCfg.find(({ Id }) => Id === reply.Id);
    if (row) for (let at = 0; at < BURSTS; at++) this.showEff(row, at);
    const prizes = reply.Prize.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));
    withhold(prizes);
    this.after(BURSTS * BURST_EVERY_MS, () => Views.Reward1.Show(prizes));
  }

  /** The k-th burst of a firework, in one of its colours. */
  private showEff({ Showeffect }: Firework, k: number): void {
    const colours = Showeffect.split('|');
    const colour = colours[Math.floor(Math.random() * colours.length)];
    this.after(k * BURST_EVERY_MS, () => {
      const burst = new Node('burst');
      burst.setPosition((Math.random() - 0.5) * this.effBox.width, (Math.random() - 0.5) * BURST_SWAY);
      this.effBox.addChild(burst);
      AiaCfg.I.showEffect(`e/newAct/ui_${colour}`, burst, 'once', null, () => isValid(burst) && burst.destroy());
    });
  }
}
