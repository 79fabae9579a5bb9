/*
 * Gives RoleModel a sheet path only, with no atlas bound here.
 */
import { use } from '#kit';
import { RoleModel } from '#m/login/RoleModel';

export default <node name="nvzhu1" with={[use(RoleModel, { sheetPath: 'e/login/nvzhu1' })]} />;
