/*
 * Lists the maps with one card each and derives a card's state from the stages of the maps before
 * it. The list is refilled when the current stage changes.
 */
import { Label, type Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { numbersOf } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';

/** The world map: the maps of the stage line, and how far the player has come on each. */
export class WorldMap extends CmpBse {
  panel!: Node;
  maps!: List;

  override onLoad(): void {
    popIn(this.panel);
  }

  override start(): void {
    this.addE(EId.On_Role_CurrStage_Change, this.showMaps);
    this.showMaps();
  }

  renderMap(card: Node, index: number): void {
    const rows = Config.I.Cfg_Stage_Data;
    const { MapName, MinStageNum, BossGroup } = rows[index];
    // CurrStage counts through all maps. With maps of 10 and 20 stages and CurrStage 15, the
    // second card gets before 10, range 11 to 30 and 5/20 cleared.
    const before = rows.slice(0, index).reduce((sum, row) => sum + row.MinStageNum, 0);
    const beyond = RoleM.I.d.CurrStage - before;
    const cleared = Math.min(Math.max(beyond, 0), MinStageNum);
    const head = card.need('head', Sprite);
    // The last number of the boss group picks the portrait.
    setSprite(head, `i/m/pHdIcn/${Config.I.getCfgMonster(numbersOf(BossGroup).at(-1) ?? 0)?.AnimId}`);
    card.need('name', Label).string = MapName;
    card.need('range', Label).string = `第${before + 1}-${before + MinStageNum}关`;
    card.need('progress', ProgressBar).progress = cleared / MinStageNum;
    card.need('progress/Label', Label).string = `${cleared}/${MinStageNum}`;
    // Exactly 0 beyond means that the maps before are finished: this one is open with nothing
    // cleared.
    card.need('locked').active = head.grey = beyond < 0;
    card.need('here').active = beyond >= 0 && cleared < MinStageNum;
    card.need('passed').active = cleared === MinStageNum;
  }

  close(): void {
    UIMgr.I.closePrefab(this);
  }

  private showMaps(): void {
    this.maps.numItems = Config.I.Cfg_Stage_Data.length;
  }
}
