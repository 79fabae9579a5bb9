import { view } from '#kit';
import { CfgSkill } from '#m/battle/dev/cfg/CfgSkill';
import { Results } from '../pieces';
import row from './com/CfgSKItm';

export default view(CfgSkill, (self) => (
  <Results ref={self.Scr_Search} render={self.renderList} item={row} empty={self.No_Result} />
));
