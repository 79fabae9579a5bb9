/** Prayers at altars: the player's own, and those of the people. */
import { isAltar } from '#s/m/newAct/shenYu/gridTypes';
import { DOMAIN_ITEM, DOMAIN_TAG, ReportKind } from '#s/m/newAct/shenYu/ids';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { appoint } from '#sandbox/features/clock';
import { type Amount, amountsOf, attrs, draw, grantOrMail, luck, type Player, secondsOf, TAG } from '#sandbox/services';
import { tellBuildings } from './buildings';
import { countDeed, Deed } from './deeds';
import { payOut, tellOutput } from './income';
import {
  altarAt,
  campAt,
  type Land,
  landOf,
  landsOf,
  type Prayer,
  prayerAt,
  prayersOf,
  sectionOf,
  typeAt,
} from './land';
import { addPoints, addReport, member, ownCamp, pointsOf } from './member';
import { isFought, season } from './season';

/** Not beyond the end of the hold, nor of the stage, whose map goes with it. */
function begin(player: Player, land: Land, block: number, miner: number, partner = { id: '', type: 0 }): Prayer {
  const from = secondsOf(player);
  const { holder, heldUntil } = altarAt(land, block);
  const { inner, closed } = season.at(player).starts;
  const until = Math.min(
    from + (sectionOf(typeAt(land, block))?.ValidTime ?? 0),
    land.stage === SYStage.WY ? inner : closed,
    holder === miner ? heldUntil : Infinity,
  );
  const prayer = { block, camp: campAt(land, block), miner, partner, from, until };
  land.prayers.push(prayer);
  return prayer;
}

/** A whole prayer brings one of the goods that its altar promises, a shorter one perhaps. */
function findOf(player: Player, land: Land, { block, from, until }: Prayer): Amount[] {
  const row = sectionOf(typeAt(land, block));
  const random = luck(player, 'domain finds');
  if (!row || random() * row.ValidTime >= until - from) return [];
  const goods = amountsOf(row.ShowPrize).filter(({ IId }) => IId !== DOMAIN_ITEM.essence);
  const found = draw(random, goods, () => 1);
  return found ? [found] : [];
}

/** Grants what the player's prayers have brought that are over, by time or because the altar was lost. */
export function payPrayers(player: Player): void {
  const now = secondsOf(player);
  for (const land of landsOf(player)) {
    for (const prayer of land.prayers) {
      if (prayer.miner !== attrs(player).UserId || prayer.isPaid || prayer.until > now) continue;
      const essence = { IId: DOMAIN_ITEM.essence, N: payOut(player, land, prayer) };
      // The essence may have been collected a moment ago.
      for (const { IId, N } of [...(essence.N ? [essence] : []), ...findOf(player, land, prayer)]) {
        grantOrMail(player, { IId, N });
        addReport(player, ReportKind.reward, { ContentParams: [JSON.stringify({ modelId: IId, num: N })] });
      }
      if (land === landOf(player)) tellBuildings(player, [prayer.block]);
    }
  }
  if (member(player).isInside) tellOutput(player);
}

/** Each partner helps with one prayer. */
export function pray(player: Player, block: number, id: string, type: number): number {
  const land = landOf(player);
  const row = sectionOf(typeAt(land, block));
  if (!row || !isAltar(typeAt(land, block))) return TAG.failed;
  if (!isFought(player)) return DOMAIN_TAG.truce;
  if (campAt(land, block) !== ownCamp(player)) return DOMAIN_TAG.notHeld;
  if (prayerAt(land, block, secondsOf(player))) return DOMAIN_TAG.occupied;
  if (member(player).position < row.GodId) return DOMAIN_TAG.lowPosition;
  if (id && prayersOf(player).some(({ partner }) => partner.id === id && partner.type === type)) return TAG.taken;
  if (pointsOf(player) < row.ExtractUse) return DOMAIN_TAG.fewPoints;
  if (row.ExtractUse) addPoints(player, -row.ExtractUse);
  const { from, until } = begin(player, land, block, attrs(player).UserId, { id, type });
  appoint(player, until - from, () => payPrayers(player));
  countDeed(player, Deed.prayer);
  return TAG.done;
}

/** Of the people who hold an altar and rest, this share begins to pray. */
export function letPeoplePray(player: Player, share: number): void {
  const land = landOf(player);
  const random = luck(player, 'domain prayers');
  const now = secondsOf(player);
  const begun = [...land.altars.values()].filter(
    ({ block, holder }) => holder && holder !== attrs(player).UserId && !prayerAt(land, block, now) && random() < share,
  );
  for (const { block, holder } of begun) begin(player, land, block, holder);
  if (begun.length)
    tellBuildings(
      player,
      begun.map(({ block }) => block),
    );
}
