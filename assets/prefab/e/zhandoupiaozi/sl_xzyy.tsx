import { entryBanner } from './parts';

export default entryBanner('血战于野', 'lzyy', '#ff4a3c');
