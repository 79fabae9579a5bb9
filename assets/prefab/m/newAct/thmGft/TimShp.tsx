import { shelfPage } from './shelf';

export default shelfPage('TimShp', 'timed-shop', 'timed', true);
