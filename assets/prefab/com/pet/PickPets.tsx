/*
 * A pet-picking dialog that takes its whole layout from PickDialog.
 */
import { view } from '#kit';
import { PickPets } from '#s/com/pet/v/PickPets';
import { PickDialog } from './picker';

export default view(PickPets, (self) => <PickDialog self={self} name="PickPets" />);
