import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { type Singleton, single } from '#m/uts/single';
import { ProtoId, type S2CClientDb } from '#types/proto';

export enum ClientDbKey {
  key1 = 'k1',
  key2 = 'k2',
  key3 = 'k3',
  /** The counts of the lobby's bottom buttons by position, as JSON. */
  key4 = 'k4',
  key5 = 'k5',
}

/** A few marks that the game server keeps for the client, so that they follow the player from device to device. */
export class ClientDb implements Singleton {
  static get I(): ClientDb {
    return single(ClientDb);
  }

  dbData = new Map<string, string>();
  /** A new key is refused once the store holds more than this. */
  readonly maxLength = 20;

  init(): void {
    E.I.hear(ProtoId.S2CClientDb_ID, this.onStore, this);
  }

  getDbDataByKey(key: string): string {
    return this.dbData.get(key) ?? '';
  }

  setDbDataValue(key: string, value: string): void {
    if (!this.dbData.has(key) && this.dbData.size > this.maxLength) {
      console.warn(`The client store is full: "${key}" is not kept`);
      return;
    }
    this.dbData.set(key, value);
    NetMgr.I.sendMessage(ProtoId.C2SClinetSet_ID, { Key: key, Value: value });
  }

  private onStore({ Items }: S2CClientDb): void {
    this.dbData = new Map(Items.map(({ Key, Value }) => [Key, Value]));
    E.I.onE(EId.On_ClientDB_Change);
  }
}
