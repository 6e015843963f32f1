/** Page pixels between the field and the keyboard. */
const GAP = 12;
/** So long a keyboard takes to go away. Meanwhile it may be wanted for the next field. */
const LEAVE_MS = 700;

/** What holds the stage and the field. It keeps its size while the player writes. */
let host: HTMLElement;
let field: HTMLElement | null = null;
/** How far it has moved up. */
let lift = 0;
let leaving = 0;

/** Lays a field over the stage and opens the keyboard. Phones allow it only in answer to a touch. */
export function openKeyboard(stage: HTMLElement, element: HTMLElement) {
  clearTimeout(leaving);
  host = stage;
  field = element;
  // The last field's keyboard may still make the page shorter.
  host.style.minHeight ||= `${host.offsetHeight}px`;
  host.append(element);
  element.focus({ preventScroll: true });
  for (const change of ['resize', 'scroll']) visualViewport!.addEventListener(change, follow);
  follow();
}

export function closeKeyboard(element: HTMLElement) {
  element.remove();
  if (element !== field) return;
  field = null;
  leaving = window.setTimeout(rest, LEAVE_MS);
  follow();
}

/** Who taps beside the field has finished, though not every browser says so; so has whoever gets to see another screen. */
export const leaveField = () => field?.blur();

/** Whether a key belongs to the input method that Chinese is written with. Safari tells it by the code alone. */
export const isComposing = (event: KeyboardEvent) => event.isComposing || event.keyCode === 229;

/** Some keyboards lie over the page, others make it shorter: stage and field move up together until the field shows. */
function follow() {
  const { offsetTop, height } = visualViewport!;
  const end = offsetTop + height;
  if (!field) {
    if (end >= host.offsetHeight) rest();
    return;
  }
  const { top, bottom } = field.getBoundingClientRect();
  const hidden = Math.min(bottom + lift + GAP - end, host.offsetHeight - end);
  moveUp(Math.max(Math.min(hidden, top + lift - GAP - offsetTop), 0));
}

function moveUp(way: number) {
  lift = way;
  host.style.transform = way ? `translateY(${-way}px)` : '';
}

function rest() {
  clearTimeout(leaving);
  for (const change of ['resize', 'scroll']) visualViewport!.removeEventListener(change, follow);
  host.style.minHeight = '';
  moveUp(0);
}
