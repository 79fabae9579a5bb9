import { lasting } from '#m/uts/single';

/** Two flags about the state of the network. */
export class MConfig {
  static get I(): MConfig {
    return lasting(MConfig);
  }

  isOffLine = false;
  canSendMsg = true;
}
