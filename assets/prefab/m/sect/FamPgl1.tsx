import { DialogPage, Rich, view } from '#kit';
import { FamPgl1 } from '#s/m/sect/fam/v/FamPgl1';
import { WellList } from './com/famParts';
import Right from './com/SecPLI';

export default view(FamPgl1, (self) => (
  <DialogPage name="FamPgl1" size={[650, 706]}>
    <Rich ref={self.l_tip} fontSize={26} />
    <WellList ref={self.Scr_list} render={self.renderRow} item={Right} size={[590, 570]} />
  </DialogPage>
));
