import { view } from '#kit';
import { PetTrf } from '#s/m/pet/v/recycle/PetTrf';

export default view(PetTrf, () => <node name="PetTrf" />, {
  BtnStrs: '重置,拆解,放生,回退,转换',
});
