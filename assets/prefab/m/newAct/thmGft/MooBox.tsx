import { shelfPage } from './shelf';

export default shelfPage('MooBox', 'moon-box', 'moonlight');
