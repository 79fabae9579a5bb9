import { view } from '#kit';
import { AucP } from '#s/m/newAct/aunHse/v/AucP';

export default view(AucP, () => <node name="AucP" />, { BtnStrs: '通天拍卖,妖门拍卖' });
