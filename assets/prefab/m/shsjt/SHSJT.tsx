import { view } from '#kit';
import { SHSJTP } from '#s/m/shsjt/v/SHSJTP';

export default view(SHSJTP, () => <node name="SHSJT" />, { BtnStrs: '山海图鉴' });
