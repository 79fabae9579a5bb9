import { caption } from './parts';

export default caption();
