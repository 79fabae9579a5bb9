/*
 * Gives titles for deeds and adds up what owned titles are worth. `award` runs after changes and
 * for a veteran, so it must be cheap to repeat: titles already owned are filtered out, and nothing
 * is given or sent when none is left.
 */
import { attrs, feature, grant, levelOf, type Player, sumOf, tables } from '#sandbox/services';
import { TITLE, titleItem } from '#table/title';
import { ProtoId } from '#types/proto';
import { giveSkins, ownedSkin } from './ownedSkins';
import { ownedTitles } from './titles';

const DEEDS: [titleId: number, isDone: (player: Player) => boolean][] = [
  [TITLE.slayer, (player) => attrs(player).CurrStage >= 50],
  [TITLE.master, (player) => levelOf(player) >= 90],
];

function award(player: Player): void {
  // The ids are gathered before anything is given, since giving a title makes this filter drop it
  // and its message would be missed.
  const earned = DEEDS.filter(([id, isDone]) => isDone(player) && !ownedSkin(player, id)).map(([id]) => id);
  if (earned.length) giveSkins(player, earned);
  for (const SkinId of earned) player.send(ProtoId.S2CUnlockSkin_ID, { SkinId });
}

/** What titles give, and those that deeds bring. Their requests are in `growth/titles`. */
export default feature({
  client: 's/m/role/title',
  strength: (player) => ownedTitles(player).map(({ Id, L }) => sumOf(tables.Cfg_SkinTitle[Id]?.AttrId, L)),
  onVeteran(player) {
    award(player);
    grant(player, `${titleItem(TITLE.novice)}:2|${titleItem(TITLE.cloudSword)}:12`);
  },
  afterChange: award,
});
