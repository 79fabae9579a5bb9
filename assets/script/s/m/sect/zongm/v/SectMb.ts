import type { Label, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import type { FamilyMember, SectMember } from '#types/proto';
import { JOB_TITLES, SectJob } from '../../ids';
import { PostCard } from './PostCard';

const FLAGS: Record<number, string | undefined> = {
  [SectJob.runnerUp]: 'di_hong',
  [SectJob.venerable]: 'di_cheng',
  [SectJob.elder]: 'di_zi',
  [SectJob.protector]: 'di_lan',
};
const HIDDEN_SLOT = 7;

/** The card of any post below the master's, or of a family's deputy. */
export class SectMb extends PostCard {
  s_Flag!: Sprite;
  lb_ZW!: Label;

  setSectData(member: SectMember | null | undefined, slot: number, post: number): void {
    this.node.active = slot !== HIDDEN_SLOT;
    const job = member?.Job ?? post;
    this.drawPost(JOB_TITLES[job] ?? '', FLAGS[job]);
    this.drawHolder(member);
  }

  setFamData(deputy?: FamilyMember | null): void {
    this.drawPost('副族长', FLAGS[SectJob.elder]);
    this.drawHolder(deputy);
  }

  private drawPost(title: string, flag?: string): void {
    this.lb_ZW.string = title;
    this.s_Flag.node.active = Boolean(flag);
    if (flag) setSprite(this.s_Flag, `i/m/sect/sect/${flag}`);
  }
}
