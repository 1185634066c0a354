/** What reading a photo can come to: both numbers, one of them with advice, or nothing. */
const readings = [
  { modelNo: 'CX-102', serialNo: 'NF-2291-0457', helpfulSuggestion: '' },
  {
    modelNo: '',
    serialNo: 'GW-88120',
    helpfulSuggestion: 'Stand straight in front of the tag, so that the light doesn’t reflect.',
  },
  { modelNo: '', serialNo: '', helpfulSuggestion: '' },
];

/** Reads model and serial number off the photo of a tag. The stand-in gives its answers in turn. */
export function createTagReader() {
  let count = 0;
  return () => readings[count++ % readings.length]!;
}
