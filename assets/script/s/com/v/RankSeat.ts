import type { Node } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { showFigure } from '#s/m/role/showFigure';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { RankEntry } from '../rankEntries';
import { RankRow } from './RankRow';

/** A place on the podium: the player in person, where the ranking brings their looks. */
export class RankSeat extends RankRow {
  figure!: Node;
  titleHolder!: Node;

  override show(place: number, entry?: RankEntry): void {
    super.show(place, entry);
    const looks = entry?.looks;
    this.head.node.active = !looks;
    this.titleHolder.active = Boolean(entry?.title);
    if (entry?.title) TitleIcon.setTitle(entry.title, this.titleHolder);
    // On foot and alone: mounts and followers would stand in the neighbours' way.
    const onFoot = looks && { ...looks, Show_Horse_Skin: 0, Show_PetId1: 0, Show_PetAId: 0, Show_WarriorId: 0 };
    if (onFoot) showFigure(this.figure, AiaMgr.I.figureOf(onFoot), false);
    else this.figure.clearChildren();
  }
}
