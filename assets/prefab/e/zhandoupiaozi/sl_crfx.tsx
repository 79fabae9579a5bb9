import { entryBanner } from './parts';

export default entryBanner('赤日焚心', 'lzyy', '#ff6a3c');
