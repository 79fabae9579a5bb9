import { use } from '#kit';
import { RoleModel } from '#m/login/RoleModel';

export default <node name="nanzhu1" with={[use(RoleModel, { sheetPath: 'e/login/nanzhu1' })]} />;
