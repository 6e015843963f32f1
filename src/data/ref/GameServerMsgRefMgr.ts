import { refMgr } from './RefMgr';

/** Texts that the server puts into the chat. Their arguments come along with the message. */
export const GameServerMsgRefMgr = refMgr('GameServerMsgRef', ({ by }) => ({
  getGameServerMsgRefById: by('refId'),
  /** By the name that server features use. */
  getGameServerMsgRefByName: by('name'),
}));
