/*
 * Mounts DrugWrap on a bare node, with two comma-separated names as BtnStrs.
 */
import { view } from '#kit';
import { DrugWrap } from '#s/m/drug/v/DrugWrap';

export default view(DrugWrap, () => <node name="DrugPan" />, { BtnStrs: '丹药,神丹' });
