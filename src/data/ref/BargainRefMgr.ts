import { refMgr } from './RefMgr';

const tricks = refMgr('BargainTrickRef', ({ by, rows }) => ({ rows, get: by('refId') }));
const effects = refMgr('BargainEffectRef', ({ by }) => ({ get: by('refId') }));
const events = refMgr('BargainEventRef', ({ by, rows }) => ({ rows, get: by('refId') }));
const customers = refMgr('BargainCustomerRef', ({ by }) => ({ get: by('refId') }));
const guests = refMgr('BargainGuestRef', ({ by }) => ({ get: by('refId') }));
const comments = refMgr('BargainCommentRef', ({ rows }) => ({ rows }));

/** Live selling: its stages, and all that can happen in them. */
export const BargainRefMgr = refMgr('BargainStageRef', ({ by, rows }) => ({
  getStage: by('refId'),
  stageCount: rows.length,
  /** A trick by which goods are sold. */
  getRandom: tricks.it.get,
  tricks: tricks.it.rows,
  getEffect: effects.it.get,
  getEvent: events.it.get,
  events: events.it.rows,
  getCustomer: customers.it.get,
  getGuest: guests.it.get,
  comments: comments.it.rows,
}));
