import type { PhotoInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CSHSJTDataAllGet: [];
    On_S2CSHSJTDataOneGet: [record: PhotoInfo];
  }
}
