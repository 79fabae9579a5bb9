/** What any page may use. */
import { VISTAS, type Vista } from '#look/lands/vistas.list';
import { art, medal, rankMedal, top } from '#look/make/index';

/**
 * Object.keys is typed as string[], hence the cast. A vista added to the list gets its picture
 * here without further change.
 */
const vistas = Object.keys(VISTAS) as Vista[];

/**
 * The number serves both as the file name and as the argument, so tier 3 is drawn by medal(3).
 */
export default art({
  ...Object.fromEntries(vistas.map((vista) => [`i/com/top/${vista}`, top(vista, { zoom: 1, mirror: false })])),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((tier) => [`i/com/tier/${tier}`, medal(tier)])),
  ...Object.fromEntries([1, 2, 3].map((place) => [`i/com/rank/${place}`, rankMedal(place)])),
});
