import { UserLocalStore } from '@/data/UserLocalStore';

const read = (): Record<number, number> => JSON.parse(UserLocalStore.get(UserLocalStore.Dialog_Option_Record) || '{}');

/** What the player answered in the stories, by the id of the question. */
export const answers = {
  of: (dialogueId: number): number | undefined => read()[dialogueId],
  keep(dialogueId: number, index: number) {
    const all = { ...read(), [dialogueId]: index };
    UserLocalStore.set(UserLocalStore.Dialog_Option_Record, JSON.stringify(all));
  },
};
