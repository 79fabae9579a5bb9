import { portraitBanner } from './parts';

export default portraitBanner(2, 'jineng', 0.7);
