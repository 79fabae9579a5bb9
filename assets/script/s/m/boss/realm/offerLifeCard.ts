import { Link } from '#m/mgr/Link';
import { MsgBox } from '#m/ui/MsgBox';
import { CardFn } from '#s/m/pgCard/ids';

/** The realm's automatic fight is for holders of the life card. */
export function offerLifeCard(): void {
  MsgBox.Ask('你未激活至尊特权,不可自动挑战,是否前往激活?', () => Link.I.To(CardFn.life), { cross: true });
}
