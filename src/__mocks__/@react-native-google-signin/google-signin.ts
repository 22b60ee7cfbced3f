// Somebody who backs out of the choice of accounts, unless a test says otherwise.
export const GoogleSignin = {
  configure() {},
  hasPlayServices: async () => true,
  signIn: async () => ({ type: 'cancelled', data: null }),
  hasPreviousSignIn: () => false,
  signOut: async () => null,
};
