import { view } from '#kit';
import { PetCrd } from '#s/m/pet/v/codex/PetCrd';

export default view(PetCrd, () => <node name="PetCrd" />, { BtnStrs: '图鉴,合成' });
