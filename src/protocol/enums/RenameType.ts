/** Whose name the rename screen changes. */
export enum RenameType {
  Self = 1,
  Child = 2,
}
