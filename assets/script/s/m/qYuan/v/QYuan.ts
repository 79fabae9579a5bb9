import { clamp, type Node, type Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { SceQut } from '#s/com/SceQut';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CActLuckOpen } from '#types/proto';
import { QYuanN } from '../QYuanN';

/** Pages through the open luck encounters, and enters the one shown. */
export class QYuan extends CmpBse {
  static Show({ ActId }: Pick<S2CActLuckOpen, 'ActId'>): void {
    UIMgr.I.showPrefab('p/m/qYuan/QYuan', GmMgr.I.topUI, (node) => {
      const popup = node.need('', QYuan);
      popup.encounters = ActId.flatMap((id) => Config.I.Cfg_Instance_ActLuck_Data[id] ?? []);
      popup.initShow(0);
    });
  }

  SpriteBg2!: Sprite;
  SpriteTitle!: Sprite;
  LayoutReward!: Node;
  BtnL!: Node;
  BtnR!: Node;

  private encounters: Row<'Cfg_Instance_ActLuck_Data'>[] = [];
  private num = 0;

  previous(): void {
    this.initShow(this.num - 1);
  }

  next(): void {
    this.initShow(this.num + 1);
  }

  enter(): void {
    const { ActId, MapId } = this.encounters[this.num];
    // First, for what asks on the way is a window too.
    GameRunTime.I.ClearAll();
    SceQut.Show(MapId, () => QYuanN.I.C2SActLuckEnter(ActId));
  }

  private initShow(wanted: number): void {
    const last = this.encounters.length - 1;
    if (last < 0) {
      this.colse();
      return;
    }
    this.num = clamp(wanted, 0, last);
    const { PicID, TitleID, ShowPrize } = this.encounters[this.num];
    this.BtnL.active = this.num > 0;
    this.BtnR.active = this.num < last;
    setSprite(this.SpriteBg2, `i/m/qYuan/${PicID}`);
    setSprite(this.SpriteTitle, `i/m/qYuan/${TitleID}`);
    ViewBlock.ShowItems(this.LayoutReward, ShowPrize);
  }
}
