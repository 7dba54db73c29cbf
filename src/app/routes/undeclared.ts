/** The params of a route whose screen is not built yet. */
export type Undeclared = { extra?: unknown; [name: string]: unknown } | undefined;
