/*
 * Mounts KuaFu on an empty node and passes five button names as one comma-separated string.
 */
import { view } from '#kit';
import { KuaFu } from '#s/m/kuaFu/v/KuaFu';

export default view(KuaFu, () => <node name="KuaFu" />, { BtnStrs: '极限生存,遗迹争夺,城池争夺,幻境,征战九州' });
