const SMALLEST_DRAG = 5;
const GLIDE_STEPS = 10;
const GLIDE_PAUSE_MS = 20;

/**
 * Lets a row of cards be dragged sideways by touch. On release it snaps to the next card in the direction of the
 * drag, or glides back when it was dragged past an end.
 */
export function elasticScroll(wrapperElement: HTMLElement, displaceWidth: number, count: number) {
  const maxCount = count - 1;
  const limit = maxCount * displaceWidth;
  let base = 0;
  let start = 0;
  let lastFinger: number | null = null;

  const position = () => wrapperElement.offsetLeft - base;
  const moveTo = (left: number) => {
    wrapperElement.style.left = `${left}px`;
  };

  function followFinger({ touches }: TouchEvent): void {
    const finger = touches[0]!.clientX;
    moveTo(position() + (lastFinger === null ? 0 : finger - lastFinger));
    lastFinger = finger;
  }

  function glide(target: number, step: number, stepsLeft = GLIDE_STEPS): void {
    if (!stepsLeft || position() === target) return;
    moveTo(position() + step);
    setTimeout(glide, GLIDE_PAUSE_MS, target, step, stepsLeft - 1);
  }

  function onTouchStart(): void {
    base = wrapperElement.offsetLeft - (Number.parseFloat(wrapperElement.style.left) || 0);
    start = position();
    lastFinger = null;
    document.addEventListener('touchmove', followFinger);
  }

  function onTouchEnd(): void {
    document.removeEventListener('touchmove', followFinger);
    const left = position();
    const moved = left - start;
    if (Math.abs(moved) < SMALLEST_DRAG) return;
    if (left > 0 || left < -limit || Math.abs(moved) > limit) {
      glide(start, -moved / GLIDE_STEPS);
      return;
    }
    const misalignment = Math.abs(left) % displaceWidth;
    // A row that is already aligned with a card stays in place.
    if (!misalignment) return;
    const target = left > start ? left + misalignment : left - displaceWidth + misalignment;
    glide(target, (target - left) / GLIDE_STEPS);
  }

  wrapperElement.addEventListener('touchstart', onTouchStart);
  wrapperElement.addEventListener('touchend', onTouchEnd);

  function remove(): void {
    wrapperElement.removeEventListener('touchstart', onTouchStart);
    wrapperElement.removeEventListener('touchend', onTouchEnd);
  }

  return { remove, wrapperElement, displaceWidth, maxCount };
}
