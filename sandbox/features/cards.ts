import { FIRST_STRENGTH } from '#s/m/hdBook/ids';
import { feature, grant } from '#sandbox/services';
import { CARD_INK, CARDS } from '#table/cards';
import { cardsOf } from './photoBook';

/** The cards that stand at these places in the list of their class. */
const at = (...places: number[]) => CARDS.filter(({ Id }) => places.includes(Id % 10));

/** What prepared players have of the handbook and the pavilion. The rules are the photo book's. */
export default feature({
  client: 's/m/hdBook',
  onVeteran: (player) => grant(player, [at(0, 6).map(({ Id }) => `${Id}:3`), `${CARD_INK}:200`]),
  onVisit(player, { collector }) {
    for (const { Id } of collector ? at(3, 5, 6) : []) {
      if (!cardsOf(player).has(Id)) cardsOf(player).set(Id, { Id, L: 1 + (Id % 3), SL: FIRST_STRENGTH });
    }
  },
});
