import type { Container } from './pixi';

const coming = new WeakMap<Container, Promise<unknown>>();

/** What a view shows hangs on these: until they are there, its buttons wait, and it doesn't say that there is nothing. */
export function expectAnswers(view: Container, answers: Promise<unknown>) {
  const all = Promise.all([coming.get(view), answers]);
  coming.set(view, all);
  all.then(() => coming.get(view) === all && coming.delete(view));
}

/** What the views that a node stands in still wait for. */
export function answersFor(node: Container) {
  const all: Promise<unknown>[] = [];
  for (let at: Container | null = node; at; at = at.parent) {
    const answers = coming.get(at);
    if (answers) all.push(answers);
  }
  return all.length ? Promise.all(all) : undefined;
}
