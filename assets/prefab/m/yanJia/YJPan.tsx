/*
 * Gives YJPan an empty node and its four tab names.
 */
import { view } from '#kit';
import { YJPan } from '#s/m/yanJia/v/YJPan';

/**
 * The names form one comma-separated string, so a name must not contain a comma.
 */
export default view(YJPan, () => <node name="YJPan" />, { BtnStrs: '偃甲,铸甲,兵魂,兵卫' });
