import { view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { FyCxBI } from '#s/m/fairy/v/merged/FyCxBI';

export default view(FyCxBI, (self) => <ExtensionPage self={self} name="FyCxBI" src="i/m/fairy/top_night" />);
