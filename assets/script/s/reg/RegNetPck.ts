import { guarded } from '#engine';
import { ClientDb } from '#m/cfg/ClientDb';
import type { Feature } from '#s/reg/Feature';
import { LoginNet } from '#s/reg/LoginNet';

/** Creates the network modules, so that every handler stands before the login data is asked for. */
export class RegNetPck {
  static I(features: readonly Feature[]): void {
    LoginNet.I();
    void ClientDb.I;
    for (const { packets } of features) if (packets) guarded('packets', packets);
  }
}
