import type { Label, Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { ViewBlock } from '#s/uts/ViewBlock';
import { ProtoId } from '#types/proto';
import { QYuanN } from '../QYuanN';

/** The controls inside an encounter: walk up to its guardian and fight, or leave. A win leads back by itself. */
export class QYBat extends CmpBse {
  title!: Label;
  prizes!: Node;

  private hasWon = false;

  override start(): void {
    this.addE(EId.On_QYFIGHT, () => this.hasWon || QYuanN.I.C2SActLuckFight());
    this.addE(EId.On_FightResult_Close, () => this.hasWon && this.leave());
    E.I.hear(ProtoId.S2CActLuckFight_ID, ({ Tag }) => (this.hasWon = !Tag), this);
    E.I.hear(ProtoId.S2CActLuckEnter_ID, () => (this.hasWon = false), this);
  }

  override onEnable(): void {
    const rows = rowsOf(Config.I.Cfg_Instance_ActLuck_Data);
    const row =
      Config.I.Cfg_Instance_ActLuck_Data[QYuanN.I.chosenId] ??
      rows.find(({ MapId }) => MapId === MapCfg.I.currentMap?.MapId);
    this.title.string = row?.Name ?? '';
    ViewBlock.ShowItems(this.prizes, row?.ShowPrize ?? '');
  }

  challenge(): void {
    MapMgr.I.approach.autoFightMonster(QYuanN.I.guardianId);
  }

  leave(): void {
    this.hasWon = false;
    if (!isKeptByFight()) QYuanN.I.C2SActLuckLeave();
  }
}
