import type { Label, Node, ProgressBar, Skeleton, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { EId } from '#m/net/EId';
import { Items2String, String2Item } from '#m/uts/itemTexts';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { Reward1 } from '#s/com/v/Reward1';
import { type RollRwd, RollRwdDir } from '#s/com/v/RollRwd';
import { BagAni } from '#s/m/bag/BagAni';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { ProtoId, type S2CActTheme2Do, type S2CActTheme2Lucky } from '#types/proto';
import { BLOWS } from '../kinds';
import { ZDPrev } from './odds/ZDPrev';
import { ZDRatio } from './odds/ZDRatio';
import { prizeCells } from './prizeCells';
import { ZDBK } from './ZDBK';
import { type Egg, ZDM } from './ZDM';
import { ZDN } from './ZDN';

const TITLES = ['font_huangjindan', 'font_bojindan', 'font_zuanshidan'].map((name) => `i/m/newAct/zdkh/${name}`);
const CELL = { x: 96, y: 98 };
const BLOW_MS = 700;
const APPEARANCE = 3;

/** The page of the eggs: three to choose from, a hammer for each, and what may be in them. */
export class ZDUI extends BaseActivity {
  /** Each with its mark "chosen". */
  topEggBtn: Node[] = [];
  titleSpr!: Sprite;
  eggs: Skeleton[] = [];
  blow!: Skeleton;
  priSelDesc!: Label;
  /** For one blow and for ten. */
  buttons: Node[] = [];
  hammers: Sprite[] = [];
  counts: Label[] = [];
  lckyBar!: ProgressBar;
  lckyBarLab!: Label;
  l_scroll!: RollRwd;
  r_scroll!: RollRwd;
  /** The prize on show. */
  prizePrevPan!: Node;
  prize!: Node;
  prizeName!: Label;

  private selectIndex = -1;
  private luck: S2CActTheme2Lucky['List'] = [];

  override onLoad(): void {
    this.addE(EId.On_ActTheme2EGG, this.onLuck);
    this.addE(EId.On_ActTheme2EGGKnock, this.onSmashed);
    this.addE(EId.On_Bag_Item_Change, this.drawHammers);
    this.l_scroll.init(RollRwdDir.ToTop, CELL);
    this.r_scroll.init(RollRwdDir.ToBottom, CELL);
    this.blow.node.active = false;
    this.prizePrevPan.active = !ZDM.I.DJShowState;
  }

  override Show(actId: number): void {
    super.Show(actId);
    ZDN.I.gAThemeD(actId);
    if (this.selectIndex >= 0) return;
    const first = ZDM.I.eggs(actId).findIndex((egg) => this.held(egg) > 0);
    this.choose(Math.max(0, first));
  }

  choose(index: number): void {
    const { egg: known, selectIndex } = this;
    if (index === selectIndex && known) return;
    this.selectIndex = index;
    const { egg } = this;
    if (!egg) return;
    for (const [at, tab] of this.topEggBtn.entries()) tab.need('chosen').active = at === index;
    for (const [at, { node }] of this.eggs.entries()) node.active = at === index;
    setSprite(this.titleSpr, TITLES[index]);
    this.priSelDesc.string = egg.LuckTips;
    for (const icon of this.hammers) setItemIcon(icon, String2Item(egg.ItemCost).id, true);
    const list = (prizes: Egg['PrizeL']) => Items2String(prizes.map(({ ItemId: id, ItemNum: num }) => ({ id, num })));
    this.l_scroll.setData(list(egg.PrizeR.concat(egg.PrizeL.slice(0, egg.PrizeL.length / 2))));
    this.r_scroll.setData(list(egg.PrizeL));
    this.drawHammers();
    this.drawLuck();
    this.showPrize(egg);
  }

  chooseGold(): void {
    this.choose(0);
  }

  choosePlatinum(): void {
    this.choose(1);
  }

  chooseDiamond(): void {
    this.choose(2);
  }

  smashOnce(): void {
    this.smash(BLOWS[0]);
  }

  smashTen(): void {
    this.smash(BLOWS[1]);
  }

  showOdds(): void {
    if (this.egg) ZDRatio.Show(this.egg.PrizeR, this.egg.PrizeL);
  }

  showPrizes(): void {
    if (this.egg) ZDPrev.Show(this.egg.PrizeR, this.egg.PrizeL);
  }

  showTreasury(): void {
    ZDBK.Show(this.actId);
  }

  openPrize(): void {
    this.prizePrevPan.active = true;
  }

  closePrize(): void {
    this.prizePrevPan.active = false;
    ZDM.I.DJShowState = true;
  }

  private get egg(): Egg | undefined {
    return ZDM.I.gEggData(this.selectIndex, this.actId);
  }

  private held(egg: Egg): number {
    return BagM.I.getNumByIId(String2Item(egg.ItemCost).id);
  }

  private smash(times: number): void {
    const { egg } = this;
    if (!egg || ZDN.I.isAsking(ProtoId.C2SActTheme2Do_ID)) return;
    const { id, num } = String2Item(egg.ItemCost);
    if (ensure({ id, num: num * times })) ZDN.I.gEggDo(this.actId, egg.Type, times);
  }

  /** The hammer falls, and what was in the egg comes to light. */
  private onSmashed({ Items }: S2CActTheme2Do): void {
    const egg = this.eggs[this.selectIndex];
    egg.setAnimation('smash', false);
    egg.addAnimation('idle', true);
    this.blow.node.active = true;
    this.blow.setAnimation('animation', false);
    AudEng.I.playEffectMusic(AudioEffectUri.effect23, true);
    this.after(BLOW_MS, () => (this.blow.node.active = false));
    Reward1.Show(prizeCells(Items));
    ZDN.I.gAThemeD(this.actId);
    this.drawHammers();
  }

  private onLuck({ ActId, List }: S2CActTheme2Lucky): void {
    if (ActId !== this.actId) return;
    this.luck = List;
    this.drawLuck();
  }

  private drawLuck(): void {
    const { maxLuck = 0, Type } = this.egg ?? {};
    const luck = this.luck.find((entry) => entry.Type === Type)?.Lucky ?? 0;
    this.lckyBar.progress = maxLuck ? Math.min(1, luck / maxLuck) : 0;
    this.lckyBarLab.string = `幸运值 ${luck}/${maxLuck}`;
  }

  private drawHammers(): void {
    if (!this.egg) return;
    const held = this.held(this.egg);
    for (const [index, times] of BLOWS.entries()) {
      this.counts[index].string = `${held}/${times}`;
      this.counts[index].node.color = held >= times ? this.color_g : this.color_r;
    }
    const [once, ten] = this.buttons;
    RedDot.add1(once, null, held > 0 && held < BLOWS[1]);
    RedDot.add1(ten, null, held >= BLOWS[1]);
    for (const [index, egg] of ZDM.I.eggs(this.actId).entries())
      RedDot.add1(this.topEggBtn[index], null, this.held(egg) > 0);
  }

  private showPrize({ PrizeR }: Egg): void {
    const item = Config.I.GetCfgItem(PrizeR[0]?.ItemId ?? 0);
    this.prize.clearChildren();
    this.prizeName.string = '';
    if (!item) return;
    showDarkRainBow(item.Name, this.prizeName, item.Quality);
    if (item.DetailType !== APPEARANCE) {
      BgItem.fillSlot(this.prize, { IId: item.Id, N: 1 }, { needName: false });
      return;
    }
    const figure = BagAni.GetSkinByIdWithCbPan(item.Id);
    figure.setPosition(0, -98);
    figure.setScale(0.75);
    this.prize.addChild(figure);
  }
}
