const moment = () => new Promise((resolve) => setTimeout(resolve));

/** Waits until new data is rendered. Apollo reports the data a moment after its arrival, and React renders it later. */
export async function whenRendered(): Promise<void> {
  await moment();
  await moment();
}
