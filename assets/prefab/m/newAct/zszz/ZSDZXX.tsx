/*
 * Gives ZSDZXX an empty node and three comma-joined tab captions.
 */
import { view } from '#kit';
import { ZSDZXX } from '#s/m/newAct/zszz/v/knock/ZSDZXX';

const TABS = ['天榜', '地榜', '总决赛'];

export default view(ZSDZXX, () => <node name="ZSDZXX" />, { BtnStrs: TABS.join() });
