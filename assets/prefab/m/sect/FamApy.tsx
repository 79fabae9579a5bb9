import { COLOR, DialogPage, Text, view } from '#kit';
import { FamApy } from '#s/m/sect/fam/v/FamApy';
import Applicant from './com/FamAIt';
import { WellList } from './com/famParts';

export default view(FamApy, (self) => (
  <DialogPage
    name="FamApy"
    size={[650, 660]}
    over={<Text node={self.noDtTip} role="heading" color={COLOR.caption} text="暂无入族申请" />}
  >
    <WellList ref={self.list} render={self.renderRow} item={Applicant} size={[590, 570]} />
  </DialogPage>
));
