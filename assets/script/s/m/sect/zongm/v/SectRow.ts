import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { hasPost } from '../../ids';
import { fullName } from '../../texts';

export interface RowFace {
  userId: number;
  World: string;
  Nick: string;
  Head: number;
  HeadFrame: number;
  /** Under the name. */
  detail: string;
  /** On the right, with `note` under it. */
  value?: string;
  note?: string;
  noteColor?: string;
  /** A post is marked on the head. */
  job?: number;
}

/** One row of any list of people or places in the sect and the family. */
export class SectRow extends CmpBse {
  s_MC!: Sprite;
  l_MC!: Label;
  n_No!: Node;
  n_User!: Node;
  head!: RHead;
  s_CH!: Sprite;
  l_Name!: Label;
  detail!: Label;
  value!: Label;
  note!: Label;
  /** For a title, on the right. */
  n_Ani!: Node;
  mine!: Node;
  userId = 0;

  /** Without a face it is a vacant place. `index` counts from 0. */
  draw(index: number, face?: RowFace | null): void {
    this.userId = face?.userId ?? 0;
    showPlace(this.s_MC, this.l_MC, index + 1, 'i/com/g/phb_bm_');
    this.mine.active = this.userId === RoleM.I.d.UserId;
    this.n_No.active = !face;
    this.n_User.active = Boolean(face);
    if (!face) return;
    const { Head, HeadFrame, detail, value = '', note = '', noteColor = '#8d4a2c', job = 0 } = face;
    this.head.HdOtherS(Head, HeadFrame);
    this.s_CH.node.active = hasPost(job);
    if (hasPost(job)) setSprite(this.s_CH, `i/m/sect/job_${job}`);
    this.l_Name.string = fullName(face);
    this.detail.string = detail;
    this.value.string = value;
    this.note.string = note;
    this.note.node.color = noteColor;
  }

  openCard(): void {
    showPlayer(this.userId);
  }
}
