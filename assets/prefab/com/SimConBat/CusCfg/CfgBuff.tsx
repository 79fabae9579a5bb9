import { view } from '#kit';
import { CfgBuff } from '#m/battle/dev/cfg/CfgBuff';
import { Results } from '../pieces';
import row from './com/CfgItm';

export default view(CfgBuff, (self) => (
  <Results ref={self.Scr_Search} render={self.renderList} item={row} empty={self.No_Result} />
));
