// A view's reference is its element here.
const cover = (element: HTMLElement | null) => {
  if (element) element.inert = true;
};
const uncover = (element: HTMLElement | null) => {
  if (element) element.inert = false;
};

export const outOfReach = (isCovered: boolean): object => ({ ref: isCovered ? cover : uncover });
