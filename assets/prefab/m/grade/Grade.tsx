/*
 * Gives the Grade window an empty root and its five button labels, comma-separated.
 */
import { view } from '#kit';
import { Grade } from '#s/m/grade/v/window/Grade';

export default view(Grade, () => <node name="Grade" />, { BtnStrs: '坐骑,羽翼,光武,法宝,法阵' });
