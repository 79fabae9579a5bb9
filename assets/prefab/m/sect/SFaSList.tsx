import { DialogPage, view } from '#kit';
import { SFaSList } from '#s/m/sect/fam/v/SFaSList';
import { familyPages } from './com/familyPages';

export default view(SFaSList, () => (
  <DialogPage name="SFaSList" size={[650, 960]}>
    {familyPages(590, 124, false)}
  </DialogPage>
));
