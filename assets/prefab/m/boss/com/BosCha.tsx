import { Entry } from '#prefab/com/scence/parts';

export default <Entry monster />;
