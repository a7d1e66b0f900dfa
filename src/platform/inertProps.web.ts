// In a browser, the ref of a view is its DOM element.
const cover = (element: HTMLElement | null) => {
  if (element) element.inert = true;
};
const uncover = (element: HTMLElement | null) => {
  if (element) element.inert = false;
};

export const inertProps = (isCovered: boolean): object => ({ ref: isCovered ? cover : uncover });
