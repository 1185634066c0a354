import { createOnceMemory } from './onceMemory';

class Refusal extends Error {}

/** A service that holds what it was sent, and tells of it or not. */
function createPeer() {
  const held: string[] = [];
  const memory = createOnceMemory();
  let canBeAsked = true;
  return {
    held,
    breakOff: () => {
      canBeAsked = false;
    },
    /** `arrives`: whether the service gets it at all. */
    send(content: string, outcome: 'answered' | 'answerLost' | 'lost' | 'refused' = 'answered') {
      return memory.make('note', content, {
        async send() {
          if (outcome === 'refused') throw new Refusal();
          if (outcome !== 'lost') held.push(content);
          if (outcome !== 'answered') throw new Error('No answer');
          return content;
        },
        async isThere() {
          if (!canBeAsked) throw new Error('No answer');
          return held.includes(content);
        },
        isRefusal: (error) => error instanceof Refusal,
      });
    },
  };
}

test('after a lost answer the service is asked first, and gets nothing twice', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  await peer.send('a');
  await expect(peer.send('b', 'lost')).rejects.toThrow();
  await peer.send('b');
  expect(peer.held).toEqual(['a', 'b']);
});

test('while nobody can say whether it is there, nothing is sent', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  peer.breakOff();
  await expect(peer.send('a')).rejects.toThrow();
  expect(peer.held).toEqual(['a']);
});

test('a refusal counts as done only after the same was sent without an answer', async () => {
  const peer = createPeer();
  peer.held.push('a');
  await expect(peer.send('a', 'refused')).rejects.toThrow(Refusal);
});

test('an accepted step is left out until other content took its place, or may have', async () => {
  const peer = createPeer();
  await peer.send('a');
  await peer.send('a');
  await expect(peer.send('b', 'refused')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a']);

  await expect(peer.send('b', 'answerLost')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a', 'b', 'a']);
});
