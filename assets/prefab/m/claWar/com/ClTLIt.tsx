import { clanRow } from './ClWLIt';

export default clanRow(590);
