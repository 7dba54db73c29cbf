/** The browser's one thread takes in responses between the slices. */
export { startTransition as drawInSlices } from 'react';
