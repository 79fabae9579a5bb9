import { view } from '#kit';
import { ClhClt } from '#s/m/clhClt/v/ClhClt';

export default view(ClhClt, () => <node name="ClhClt" />, { BtnStrs: '星石仙装,痴情归离,集缘套装' });
