import { Banner } from '../parts';

export default <Banner />;
