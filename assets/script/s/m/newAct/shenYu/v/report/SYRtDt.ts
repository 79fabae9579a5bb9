import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { WinSm } from '#m/ui/WinSm';
import { ShowItemList } from '#s/com/item/itemLists';
import { ReportKind } from '../../ids';
import { ShenYM } from '../../ShenYM';
import { filled } from './filled';

interface Prize {
  modelId: number;
  num: number;
}

/** A battle report in full. With its opening it is read. */
export class SYRtDt extends WinSm {
  RichDesc!: RichText;
  prizes!: Node;

  /** From then on the lower left button does nothing. */
  override onZheZhao(): void {
    this.WFS.cancelBtn = null;
  }

  override onShow([id]: [number]): void {
    const { reports } = ShenYM.I;
    const report = reports.getReportsById(id);
    if (!report) return;
    reports.readReports(id);
    const { ContentParams, ReportTplId } = report;
    const template = Config.I.Cfg_GodMail_Data[ReportTplId]?.Tpl_Content ?? '';
    const prizes = ReportTplId === ReportKind.altar ? [] : ContentParams.flatMap(prizeOf);
    this.RichDesc.string = filled(template, ContentParams[0]);
    this.prizes.active = prizes.length > 0;
    ShowItemList(
      this.prizes,
      prizes.map(({ modelId, num }) => ({ IId: modelId, N: num })),
    );
  }
}

/** One that cannot be read is left out. */
function prizeOf(text: string): Prize[] {
  try {
    const { modelId, num } = JSON.parse(text);
    return modelId ? [{ modelId: Number(modelId), num: Number(num) || 0 }] : [];
  } catch {
    return [];
  }
}
