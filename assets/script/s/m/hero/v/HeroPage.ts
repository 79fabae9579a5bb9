import { EId } from '#m/net/EId';
import { DrawnView } from '#m/ui/DrawnView';
import { MsgToast } from '#m/ui/MsgToast';
import { HeroM } from '../HeroM';
import { HeroMn } from './HeroMn';

/** Base of what shows the viewed hero. */
export abstract class HeroPage extends DrawnView {
  /** The events that it follows, beside the hero's record and the choice of hero. */
  protected readonly follows: readonly string[] = [EId.On_Bag_Item_Change];

  protected get heroId(): number {
    return HeroMn.viewed;
  }

  protected get hero() {
    return HeroM.I.gHero(this.heroId);
  }

  override start(): void {
    const events = [EId.On_Hero_Data, EId.On_Hero_Id_Change, ...this.follows];
    this.addEach(events, this.refresh);
    super.start();
  }

  protected refresh(): void {
    this.drawSoon();
  }

  /** Tells the player when he is not. */
  protected ensureActive(): boolean {
    if (!this.hero) MsgToast.Show('英雄未激活');
    return Boolean(this.hero);
  }
}
