import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import type { ExpStrip } from '#s/com/v/ExpStrip';
import { RedDot } from '#s/m/redDot/RedDot';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { type AttrNext, AttrNextInfo } from '../AttrNext';
import { HeroPage } from '../HeroPage';
import { setOfRow } from '../sets';

const MANY = 5;

/** The level page: a hero drinks experience items, for one level or for five. */
export class HroLvl extends HeroPage {
  effect!: AttrNext;
  bar!: ProgressBar;
  tExp!: Label;
  strip!: ExpStrip;
  nStep!: Node;
  nFull!: Node;
  bOne!: Node;
  bFive!: Node;

  override start(): void {
    this.strip.hasChoice = false;
    this.strip.startsAnew = true;
    this.strip.show(Config.I.Cfg_HeroLevelUpItem);
    super.start();
  }

  onOne(): void {
    this.raise(1);
  }

  onFive(): void {
    this.raise(MANY);
  }

  protected draw(): void {
    const { Lev = 1, LevExp = 0 } = this.hero ?? {};
    const [now, next] = [Lev, Lev + 1].map((level) => Config.I.Cfg_HeroLevel[level]);
    const [curTitle, nextTitle] = [Lev, Lev + 1].map((level) => `<color=#F3F049>【${level}级】</c>`);
    this.effect.setData(new AttrNextInfo({ currAttr: setOfRow(now), nextAttr: setOfRow(next), curTitle, nextTitle }));
    this.nStep.active = Boolean(next);
    this.nFull.active = !next;
    this.bar.progress = next ? LevExp / next.ExpMax : 1;
    this.tExp.string = next ? `${LevExp}/${next.ExpMax}` : '';
    RedDot.add1(this.bOne, null, HeroM.I.rUpLv(this.heroId));
    RedDot.add1(this.bFive, null, HeroM.I.rUpLv(this.heroId, MANY));
  }

  private raise(levels: number): void {
    if (this.ensureActive() && this.strip.ensure()) HeroN.I.cLvUp(this.heroId, levels);
  }
}
