import { ActivityHead } from '#prefab/com/activity';

export default <ActivityHead rules src="i/m/newAct/com/banner" />;
