import { CmpBse } from '#m/ui/CmpBse';
import { FamCrtKind } from '../ids';
import { FamCrt } from './FamCrt';

/** For a player without a family: apply to one, or found one. */
export class SFamList extends CmpBse {
  create(): void {
    FamCrt.show(FamCrtKind.create);
  }
}
