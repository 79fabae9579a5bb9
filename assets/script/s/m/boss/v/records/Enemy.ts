/*
 * Asks for the death records when shown, and `updateUI` keeps and lists the answer.
 */
import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { EnemyRecord, S2CEnemyRecord } from '#types/proto';
import { BossN } from '../../BossN';
import { EnyItm } from './EnyItm';

/** Who has killed the role at a boss, the latest first. */
export class Enemy extends WinSm<WinFS1> {
  declare static readonly I: Enemy | null;

  static Show(): void {
    // A window already open is left as it is, so it makes no second request.
    if (!Enemy.I) UIMgr.I.showWinFSmall1<Enemy>({ prefabName: 'p/m/boss/Enemy', title: '仇人' });
  }

  list!: List;
  empty!: Node;

  /** Oldest first. */
  private records: readonly EnemyRecord[] = [];

  override onShow(): void {
    BossN.I.c2sER();
  }

  updateUI({ N }: S2CEnemyRecord): void {
    this.records = N;
    this.list.numItems = N.length;
    this.empty.active = N.length === 0;
  }

  render(row: Node, index: number): void {
    // Turns the order round: of three records, row 0 shows `records[2]`, the latest.
    const record = this.records[this.records.length - 1 - index];
    // `find` meets the oldest record with this nickname, so only that killer's first kill is
    // marked as first.
    row.need('', EnyItm).showI(record, this.records.find(({ Nick }) => Nick === record.Nick) === record);
  }
}
