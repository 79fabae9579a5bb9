import { type Label, type Node, type Sprite, v2 } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import type { IllusionChapter } from '#types/proto';
import { DrmLndM } from '../DrmLndM';
import { ART, ChapterState, typeBadge } from '../ids';

const HINDRANCES = ['上章未通关', '未达成挑战条件'];

/** A chapter of the dream land's list. */
export class DLLtIt extends CmpBse {
  cover!: Sprite;
  nameLab!: Label;
  condition!: Label;
  stateLab!: Label;
  stateBox!: Node;
  passMark!: Node;
  fgtBtn!: Node;

  private record?: IllusionChapter;

  setDt(record: IllusionChapter): void {
    const { IllusionType, ChapterId, ChapterState: state } = record;
    const row = DrmLndM.I.getZJCfg(IllusionType, ChapterId);
    this.record = record;
    this.node.name = `chapter${ChapterId}`;
    if (row) setSprite(this.cover, ART + row.CoverName, null, 'jpg');
    this.nameLab.string = row?.IsName ?? '';
    this.condition.string = row?.FightCondDesc ?? '';
    this.stateLab.string = HINDRANCES[state] ?? '';
    this.fgtBtn.active = state > ChapterState.unmet;
    this.stateBox.active = !this.fgtBtn.active;
    this.passMark.active = state === ChapterState.cleared;
    RedDot.Add(typeBadge.chapter(IllusionType, ChapterId), this.fgtBtn, v2(60, 23));
  }

  fight(): void {
    if (this.record) E.I.onE(EId.On_HJ_ShowGK, this.record.IllusionType, this.record.ChapterId);
  }
}
