import { feature } from '#sandbox/feature';
import { setAttrs } from './role';

/** `?gm=1` makes the role a game master, to whom the developer keys and consoles are open. */
export default feature({
  onVisit(player, query) {
    if (query.gm) setAttrs(player, { GM: 1 });
  },
});
