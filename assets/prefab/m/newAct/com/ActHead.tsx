import { ActivityHead } from '#prefab/com/activity';

export default <ActivityHead src="i/m/newAct/com/banner" />;
