/**
 * The number of a text in `content/texts/dictionary`. Code calls it by its name, `TextId.waitUntilHeHasStudied`; the
 * compiler refuses a bare number.
 */
export type TextId = number & { readonly 'named in src/app/language/textNames.ts': true };

export * as TextId from './textNames';
