/*
 * Gives DragOp an empty node and two comma-separated captions.
 */
import { view } from '#kit';
import { DragOp } from '#s/m/dragon/v/bag/DragOp';

export default view(DragOp, () => <node name="DragOp" />, { BtnStrs: '龙魂背包,分解' });
