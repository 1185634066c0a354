// No repeated part can begin with a character that the part before it can contain. So even a long text is checked
// quickly.
const emailPattern = /^\w+(\+\w+)?([.-]\w+)*@\w+([.-]\w+)*\.\w\w+$/;

export const validateEmail = (text: string): boolean => emailPattern.test(text);
