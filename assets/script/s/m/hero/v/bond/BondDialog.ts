import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { HeroMn } from '../HeroMn';

/** Base of the dialogs about a bond, by default the viewed hero's. What the model knows shows until the server has answered. */
export abstract class BondDialog extends WinSm<WinFS1> {
  protected bondId = 0;

  override onShow([bondId]: [bondId?: number, ...rest: unknown[]]): void {
    this.bondId = bondId || HeroMn.viewedBond;
    this.addE(EId.On_Hero_Bond_Data, (bondId) => bondId === this.bondId && this.draw());
    this.draw();
    this.askServer();
  }

  protected abstract askServer(): void;
  protected abstract draw(): void;
}
