/*
 * Gives out the themes of suit shows as one list.
 */
import { refMgr } from './RefMgr';

export const ClothingSuitShowThemeRefMgr = refMgr('ClothingSuitShowThemeRef', ({ rows }) => ({ getRefs: () => rows }));
