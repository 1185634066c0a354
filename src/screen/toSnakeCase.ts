// Matches an acronym, a word with the digits after it, a single capital letter, or a number.
const words = /[A-Z]{2,}(?=[A-Z][a-z]+|\W|$)|[A-Z]?[a-z]+[0-9]*|[A-Z]|[0-9]+/g;

export const toSnakeCase = (text: string): string =>
  text
    .match(words)
    ?.map((word) => word.toLowerCase())
    .join('_') ?? text;
