/**
 * What goes wrong without a mistake of ours, beside failed requests: a script that did not load, a refusal by another
 * service, a time-out. Whatever else a worker throws is reported.
 */
export class ExpectedFailure extends Error {}
