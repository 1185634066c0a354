/** Possible results of reading a photo: both numbers, one number with advice, or nothing. */
const readings = [
  { modelNo: 'CX-102', serialNo: 'NF-2291-0457', helpfulSuggestion: '' },
  {
    modelNo: '',
    serialNo: 'GW-88120',
    helpfulSuggestion: 'Stand straight in front of the tag, so that the light doesn’t reflect.',
  },
  { modelNo: '', serialNo: '', helpfulSuggestion: '' },
];

/**
 * Reads the model and serial number from a photo of a tag. This stand-in returns the results above in turn.
 */
export function createTagReader() {
  let count = 0;
  return () => readings[count++ % readings.length]!;
}
