import { validateEmail } from './validateEmail';

test('accepts the same addresses as the service, for all short local parts and domains', () => {
  // The service's own pattern. Its nested repetitions make it too slow to use while people type.
  const servicePattern = /^[\w]+(\+[\w]+)?([.-]?\w+)*@\w+([.-]?\w+)*(\.\w\w+)+$/;
  let parts = [''];
  let valid = 0;
  for (let length = 0; length <= 7; length++) {
    for (const text of parts.flatMap((part) => [`a@${part}`, `${part}@a.aa`])) {
      const expected = servicePattern.test(text);
      if (expected) valid++;
      if (validateEmail(text) !== expected) throw new Error(`"${text}" should be ${expected}`);
    }
    parts = parts.flatMap((part) => ['a', '@', '.', '-', '+'].map((character) => part + character));
  }
  expect(valid).toBeGreaterThan(100);
});

test('a long text without an "@" is refused at once', () => {
  const start = performance.now();
  expect(validateEmail('a'.repeat(50_000))).toBe(false);
  expect(performance.now() - start).toBeLessThan(100);
});
