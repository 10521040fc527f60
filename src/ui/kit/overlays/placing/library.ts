/* A module of its own, so that only these functions load. */
export { autoUpdate, computePosition, flip, offset, shift, size } from '@floating-ui/dom';
