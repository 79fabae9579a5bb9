import { feature, TAG } from '#sandbox/services';

/** No activity of the calendar sells shares of a pet, so an exchange finds it closed. */
export default feature({
  client: 's/m/newAct/sslb',
  answers: {
    C2SPetShareExchange: (_player, _, respond) => respond({ Tag: TAG.failed }),
  },
});
