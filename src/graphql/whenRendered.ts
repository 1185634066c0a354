const moment = () => new Promise((resolve) => setTimeout(resolve));

/** The client tells of what has come a moment later, and React may render it another moment after that. */
export async function whenRendered(): Promise<void> {
  await moment();
  await moment();
}
