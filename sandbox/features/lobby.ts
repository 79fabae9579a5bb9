import { feature, type Player } from '#sandbox/feature';
import { Cfg_Client_Func, FUNCTION } from '#table/functions';
import { ProtoId } from '#types/proto';
import { attrs, onAttrsChanged, setAttrs } from './role';

function updateOpenFunctions(player: Player): void {
  const { Level, CurrStage, OpenFunc, FirstRechargeDate } = attrs(player);
  const reached = Cfg_Client_Func.filter(
    ({ Id, LimitLv, LimitStage }) =>
      (Level >= LimitLv && CurrStage >= LimitStage) || (FirstRechargeDate && Id === FUNCTION.autoStage),
  );
  const list = reached.map(({ Id }) => Id).join('|');
  if (list !== OpenFunc) setAttrs(player, { OpenFunc: list });
}

onAttrsChanged((player, changes) => {
  if ('Level' in changes || 'CurrStage' in changes || 'FirstRechargeDate' in changes) updateOpenFunctions(player);
});

export default feature({
  onVisit: updateOpenFunctions,
  answers: {
    C2SAutoStage(player, { State }) {
      setAttrs(player, { AutoStage: State ? 1 : 0 });
    },
    C2SStagePrize(player) {
      player.send(ProtoId.S2CStagePrize_ID, { Items: [] });
    },
    // No survival match ever runs here, and then the server says nothing.
    C2SJXSCReentry() {},
  },
});
