const noMarks = {};

export const recording = {
  unmask: noMarks,
  mask: noMarks,
  exclude: noMarks,
  attributes: () => noMarks,
  identify() {},
  anonymize() {},
};
