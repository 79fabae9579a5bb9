/** The one way in which goods are sold. */

import { getB, getR } from '#m/uts/packedNumbers';
import { WORN } from '#s/m/bag/itemKinds';
import { needsNoRing, type Owner, placeOf, purchasesLeft } from '#s/m/bag/uses';
import { Treasure } from '#s/m/gem/ids';
import { gAllStar } from '#s/m/hero/rules';
import { isSetIn } from '#s/m/rahi/rules';
import {
  amountsOf,
  attrs,
  countOf,
  type Goods,
  grant,
  type Held,
  itemsOf,
  levelOf,
  type Player,
  pay,
  TAG,
  tables,
} from '#sandbox/services';
import { dragon } from './dragon/dragons';
import { fairies } from './fairy/fairies';
import { drugsEaten, kidsOf } from './features/fayBoy';
import { totemOf } from './features/petTotem';
import { cardsOf } from './features/photoBook';
import { ownsBeast } from './features/savageBeast';
import { sectSkillLevel } from './features/sect';
import { formations as swordFormations } from './features/swordFormation';
import { treasures } from './features/treasure';
import { coreOf, mechaPieceLevel, soulPills } from './features/yanJia';
import { ownedCircles } from './growth/circles';
import { formations } from './growth/formations';
import { ownedSkin } from './growth/ownedSkins';
import { starChangesOf } from './growth/starChange';
import { heroOf } from './hero/heroes';
import { couple } from './marry/couple';
import { petsOf } from './pet/pets';
import { aliens } from './rahi/beasts';
import { refusalOfHelp } from './services/help';

/** What the player has of all that an item can unlock or raise. */
export function ownerOf(player: Player): Owner {
  // Serves both `skin` and `title` below, which are looked up in the same store.
  const skinStar = (id: number) => ownedSkin(player, id)?.L ?? 0;
  const tokenOf = (id: number) => couple(player).tokens.find(({ Id }) => Id === id);
  // Nothing is read until one of these is called, so each answer is the player's state at that
  // moment. What the player does not have generally counts as 0.
  return {
    held: (itemId) => countOf(player, itemId),
    beast: (id) => Number(ownsBeast(player, id)),
    card: (id) => cardsOf(player).get(id)?.L ?? 0,
    circle: (id) => ownedCircles(player).get(id)?.Level ?? 0,
    core: (id) => coreOf(player, id)?.Star ?? 0,
    dragonGrade: () => dragon(player).record.Grade,
    // `placeOf` makes one number of two, here of grade and level, since each of these functions
    // answers a single number.
    dragonLevel: () => placeOf(dragon(player).record.Grade, dragon(player).record.Lev),
    dragonStar: () => placeOf(dragon(player).record.Star, dragon(player).record.Node),
    fairy: (id) => Number(fairies(player).owned.has(id)),
    fairyStar: (id) => fairies(player).owned.get(id)?.S ?? 0,
    formation(id) {
      const formation = formations(player).owned.get(id);
      // One more than the star, so that a formation owned at star 0 answers 1 and differs from one
      // that is not owned, which answers 0.
      return formation ? formation.Star + 1 : 0;
    },
    hero(id) {
      const hero = heroOf(player, id);
      return hero ? gAllStar(hero.Quality, hero.Star) : 0;
    },
    house: () => couple(player).room.Level,
    houseGear: () => couple(player).room.Gear,
    intimacy: () => couple(player).intimacy.Level,
    kid: (id) => Number(kidsOf(player).has(id)),
    kidDrug: (type) => drugsEaten(player, type),
    level: () => levelOf(player),
    // Sockets count from 1 and the list from 0: socket 1 reads `stones[0]`. An empty socket
    // answers 0.
    lampStone: (socket) => treasures(player).stones[socket - 1]?.Level ?? 0,
    mechaPiece: (itemId) => mechaPieceLevel(player, itemId),
    pet: (speciesId) => petsOf(player).filter(({ IId }) => IId === speciesId).length,
    platePart: (itemId) => Number(isSetIn(tables, aliens(player).values(), itemId)),
    // The role's level holds two parts in one packed number; they are taken apart and joined again
    // by `placeOf`.
    rebirth: () => placeOf(getR(attrs(player).Level), getB(attrs(player).Level)),
    sectSkill: (id) => sectSkillLevel(player, id),
    skin: skinStar,
    soldierSoul: (id) => soulPills(player, id),
    spareRing: (gear) => Number(needsNoRing(tables, couple(player).ring, gear)),
    starChange(skinId) {
      // Without an entry for this skin both parts fall back to 0, and the answer is the place of 0
      // and 0.
      const { Grade = 0, Level = 0 } = starChangesOf(player).find(({ Id }) => Id === skinId) ?? {};
      return placeOf(Grade, Level);
    },
    swordFormation: (id) => Number(swordFormations(player).has(id)),
    title: skinStar,
    // Compared with undefined, so that a totem whose value is 0 or empty would still count as
    // owned.
    totem: (id) => Number(totemOf(player, id) !== undefined),
    treasure(id) {
      const { AladdinLampOpen, ZhaoCaiPiXiuOpen, ZhanLiHuFuOpen } = attrs(player);
      // These three are kept as attributes of the role and not in a list. Another id, or an
      // attribute that is not set, answers 0.
      const owned: Partial<Record<number, number>> = {
        [Treasure.lamp]: AladdinLampOpen,
        [Treasure.pixiu]: ZhaoCaiPiXiuOpen,
        [Treasure.amulet]: ZhanLiHuFuOpen,
      };
      return owned[id] ?? 0;
    },
    weddingRing: () => couple(player).ring.Level,
    weddingRingSkill(id) {
      const { CommonSkills, ExclusiveSkills } = couple(player).ring;
      // Both kinds of skill are searched as one list, the common ones first, so a common skill
      // wins if an id is in both.
      return [...CommonSkills, ...ExclusiveSkills].find(({ I }) => I === id)?.L ?? 0;
    },
    weddingToken: (id) => tokenOf(id)?.Gear ?? 0,
    weddingTokenLevel: (id) => tokenOf(id)?.Level ?? 0,
    weddingTokenSkill(place) {
      // The place asked for joins a token's id and a skill's id. The same number is made for each
      // skill of each token, and the one that matches gives its level.
      const skills = couple(player).tokens.flatMap(({ Id, Skills }) =>
        Skills.map(({ I, L }) => ({ at: placeOf(Id, I), L })),
      );
      return skills.find(({ at }) => at === place)?.L ?? 0;
    },
    // Counts the entries in the worn position alone; the same item lying elsewhere in the bag adds
    // nothing.
    worn: (itemId) => itemsOf(player).filter(({ IId, Pos }) => IId === itemId && Pos === WORN).length,
  };
}

/** A tag, when all of the goods are help that is of no use now. */
function refusalOfLate(player: Player, items: readonly { id: number }[]): number {
  // Gathered from all features, as any of them may declare help; one that declares none adds
  // nothing.
  const helps = player.world.features.flatMap(({ helps = [] }) => helps);
  const refusals = items.map(({ id }) => {
    const sold = helps.find(({ items: goods = [] }) => goods.includes(id));
    // An item that no feature sells as help gets 0, which below is enough to let the whole offer
    // through.
    return sold ? refusalOfHelp(player, sold) : TAG.done;
  });
  // Refuses only if each item has a tag above 0, and then with the first: 12 and 1 give 12, but 12
  // and 0 give 0. The list must not be empty, for `every` is true of an empty one and there would
  // be no first tag.
  return refusals.every(Boolean) ? refusals[0] : TAG.done;
}

/** A tag, when the last of so many purchases could do nothing more for the player. */
export function refusalOfUseless(player: Player, goods: Goods, times = 1): number {
  const items = amountsOf(goods).map(({ IId, N }) => ({ id: IId, num: N }));
  // Goods without items have nothing to be judged by. Leaving here also keeps the empty list from
  // `refusalOfLate`.
  if (items.length === 0) return TAG.done;
  // The limit is checked for the whole purchase and before the question of help: with 3 purchases
  // left, `times` of 3 still goes on to `refusalOfLate`, while 4 does not.
  return times > purchasesLeft(tables, items, ownerOf(player)) ? TAG.useless : refusalOfLate(player, items);
}

/** Takes the price and gives the goods, `times` over, or does neither. */
export function sell(player: Player, goods: Goods, price: Goods, times = 1): { Tag: number; items: Held[] } {
  // `TAG.done` is 0, so `pay` runs only when nothing refuses the goods, and its own tag then
  // decides. A refusal therefore costs nothing.
  const Tag = refusalOfUseless(player, goods, times) || pay(player, price, { times });
  // Granted only after the price has been paid; with any other tag the list is empty. `times` goes
  // to the goods as it went to the price, and the two must stay equal.
  return { Tag, items: Tag ? [] : grant(player, amountsOf(goods, times)) };
}
