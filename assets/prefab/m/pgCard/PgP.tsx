import { view } from '#kit';
import { PgP } from '#s/m/pgCard/v/PgP';

const TABS = ['周卡', '月卡', '主角光环'];

export default view(PgP, () => <node name="PgP" />, { BtnStrs: TABS.join(',') });
