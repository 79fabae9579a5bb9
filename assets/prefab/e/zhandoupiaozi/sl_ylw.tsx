import { entryBanner } from './parts';

export default entryBanner('阎罗问罪', 'qszf', '#b070ff');
