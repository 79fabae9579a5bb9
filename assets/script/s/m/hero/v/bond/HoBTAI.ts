/*
 * Fills the three places of a bond view with figures of its heroes. Seat loads the prefab, works
 * out a place for each member, adds a figure where the place is still empty and lets show paint
 * it. Ownership and fighting state come from the given owner, while names, animations and star
 * totals come from HeroM.
 */
import { instantiate, type Label, type Node, type Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { gStarSpr } from '#m/uts/pictures';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { HeroM, type ThreeSlots } from '../../HeroM';
import { HERO_STATUS } from '../../ids';
import { seatsOf } from '../../rules';

/** The colours for enough and not enough, on a dark plate. */
const PRESENT = '#46FF69';
const ABSENT = '#ff6b62';

/** The own role's heroes, or a viewed player's. */
type Owner = Pick<HeroM, 'gHero' | 'getHeroStatus'>;

/** One of the three heroes of a bond, as a figure with his level, grade, stars and state. */
export class HoBTAI extends CmpBse {
  static Seat(view: ThreeSlots, bondId: number, owner: Owner = HeroM.I): void {
    const members = HeroM.I.gBondHeros(bondId);
    ResMgr.I.getPrefab(
      'p/m/hero/com/HoBTAI',
      (prefab) => {
        // seatsOf gets only the owned flags, in member order. Its seats count from 1, hence the
        // minus 1 below.
        const seats = seatsOf(members.map((id) => Boolean(owner.gHero(id))));
        for (const [at, heroId] of members.entries()) {
          const slot = [view.role1, view.role2, view.role3][seats[at] - 1];
          // Calling Seat again for the same view reuses the figure already in the slot.
          if (slot && !slot.childrenCount) slot.addChild(instantiate(prefab));
          slot?.children[0].need('', HoBTAI).show(heroId, members, owner);
        }
      },
      view.role1,
    );
  }

  NodeAni!: Node;
  LabelName!: Label;
  LabelLv!: Label;
  LabelJie!: Label;
  LabelStar!: Label;
  LabelState!: Label;
  SpriteStar!: Sprite;
  /** What only an activated hero has. */
  grown: Node[] = [];

  private actor?: AiaCom;

  show(heroId: number, members: readonly number[], owner: Owner = HeroM.I): void {
    const model = HeroM.I;
    const [hero, { Name = '', AnimId = 0 } = {}] = [owner.gHero(heroId), model.gHeroCfg(heroId)];
    // The actor is kept while the animation stays the same. At first there is none, undefined
    // differs from any number, and one is built.
    if (this.actor?.resourceID !== AnimId) {
      this.actor?.destroy();
      this.actor = new AiaCom(AnimId, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW);
      this.NodeAni.addChild(this.actor);
    }
    SetGrey(this.actor, !hero);
    for (const node of this.grown) node.active = Boolean(hero);
    this.LabelName.string = Name;
    this.LabelName.node.color = hero ? PRESENT : '#ffffff';
    this.LabelState.node.color = hero ? PRESENT : ABSENT;
    const fights = (id: number) => owner.getHeroStatus(id) === HERO_STATUS.USE;
    // Wording for an owned hero who does not fight himself: assisting if any member of the bond
    // fights, otherwise idle.
    const resting = members.some(fights) ? '(已助阵)' : '(闲置)';
    this.LabelState.string = hero ? (fights(heroId) ? '(已出战)' : resting) : '(未激活)';
    // Without a hero there are no numbers to read, so the labels below keep their text.
    if (!hero) return;
    this.LabelJie.string = `${hero.GradeLev}阶`;
    this.LabelLv.string = `LV.${hero.Lev}`;
    this.LabelStar.string = `(${hero.Star}`;
    // The picture depends on quality alone, as the star is fixed at 1: a total of 5 gives step 1,
    // a total of 6 gives step 2.
    setSprite(this.SpriteStar, `i/com/b/${gStarSpr(Math.ceil(model.gAllStar(hero.Quality, 1) / 5))}`);
  }
}
