import { view } from '#kit';
import { PickDialog } from '#prefab/com/pet/picker';
import { PetMSl } from '#s/m/pet/v/awaken/PetMSl';

export default view(PetMSl, (self) => <PickDialog self={self} name="PetMSl" size={[650, 835]} empty="暂无材料" />);
