import { view } from '#kit';
import { DUNGEON_PAGES } from '#s/m/fuBen/pages';
import { FuBen } from '#s/m/fuBen/v/FuBen';

export default view(FuBen, () => <node name="FuBen" />, { BtnStrs: DUNGEON_PAGES.map(({ name }) => name).join() });
