import { portraitBanner } from './parts';

export default portraitBanner(1.4, 'play');
