import { feature, TAG } from '#sandbox/services';
import { ProtoId } from '#types/proto';

/** No activity of the calendar sells shares of a pet, so an exchange finds it closed. */
export default feature({
  client: 's/m/newAct/sslb',
  answers: {
    C2SPetShareExchange: (player) => player.send(ProtoId.S2CPetShareExchange_ID, { Tag: TAG.failed }),
  },
});
