/** What a person may use. Both menu trees are cut from this one list. */
export type Grant =
  | 'own affairs'
  | 'approving'
  | 'buying'
  | 'receiving'
  | 'approving purchases'
  | 'plant'
  | 'transport'
  | 'selling';
