/*
 * Keeps the app's shared state in one mobx-state-tree: single records such as the user or the
 * chosen unit, and maps of records keyed by id. Records pass through fit before they enter a
 * branch or a map, so the tree receives the field types its models declare. Most actions come from
 * small factories that take a branch or map name and return the function that saves, adds or
 * removes there. Loading a saved state and logging out both start by emptying the tree.
 */
import {
  detach,
  getSnapshot,
  types,
  type IAnyModelType,
  type IAnyStateTreeNode,
  type IMSTMap,
  type Instance,
  type SnapshotIn,
} from 'mobx-state-tree';
import { mmkv } from '@/platform/secureStore';
import { fit, isObject } from './models/fields';
import { CustomerRegInfoStore } from './models/partnerRegistration';
import { EmpModel } from './models/people';
import { GRNProductWithRefModel, ProductItemModel, SupplierModel } from './models/procurement';
import {
  AudioRecordStore,
  DraftOwnersStore,
  DrawerMenuStore,
  DrawerSubMenuStore,
  MenuTabStore,
  PermisionInfoStore,
  SelectedBusinessUnitModel,
} from './models/selections';
import { PreviousLocationStore, StperModel } from './models/tracking';
import { nobody, UserInfoStore, type UserInfo } from './models/user';

/**
 * Each name must also be a property of State below, because save and drop reach the tree through
 * it. The emptying and loading loops walk this list, so a branch left out of it would survive a
 * logout.
 */
const branches = {
  userInfo: UserInfoStore,
  customerRegInfo: CustomerRegInfoStore,
  previousLocationInfo: PreviousLocationStore,
  permisionInfo: PermisionInfoStore,
  drawerMenu: DrawerMenuStore,
  drawerSubMenu: DrawerSubMenuStore,
  menuTab: MenuTabStore,
  audioRecord: AudioRecordStore,
  sbu: SelectedBusinessUnitModel,
  draftOwners: DraftOwnersStore,
};

const maps = {
  empployee: EmpModel,
  productItem: ProductItemModel,
  supplier: SupplierModel,
  step: StperModel,
  gRNProductWithRef: GRNProductWithRefModel,
};

type BranchName = keyof typeof branches;
type MapName = keyof typeof maps;
type Key = string | number;

const branchNames = Object.keys(branches) as BranchName[];
export const mapNames = Object.keys(maps) as MapName[];

/**
 * The branches start as undefined and the maps empty, so a store can be created without an initial
 * state.
 */
const State = types.model('RootStore', {
  userColorScheme: types.maybeNull(types.enumeration(['light', 'dark'])),
  hydrated: false,
  userInfo: types.maybe(branches.userInfo),
  customerRegInfo: types.maybe(branches.customerRegInfo),
  previousLocationInfo: types.maybe(branches.previousLocationInfo),
  permisionInfo: types.maybe(branches.permisionInfo),
  drawerMenu: types.maybe(branches.drawerMenu),
  drawerSubMenu: types.maybe(branches.drawerSubMenu),
  menuTab: types.maybe(branches.menuTab),
  audioRecord: types.maybe(branches.audioRecord),
  empployee: types.map(maps.empployee),
  productItem: types.map(maps.productItem),
  supplier: types.map(maps.supplier),
  step: types.map(maps.step),
  sbu: types.maybe(branches.sbu),
  gRNProductWithRef: types.map(maps.gRNProductWithRef),
  draftOwners: types.maybe(branches.draftOwners),
});

const RootStoreModel = State.views((self) => ({
  /** `userInfo` as a plain record, which stays the same object until one of its fields changes. */
  get user(): UserInfo {
    // A snapshot is rebuilt only after a change, so it can be compared by reference. With no user
    // saved, the constant nobody is answered, and callers can read fields without a check for
    // null.
    return self.userInfo ? getSnapshot<UserInfo>(self.userInfo) : nobody;
  },
  get currentColorScheme() {
    return self.userColorScheme ?? 'auto';
  },
  // A new array in the order of insertion, but its entries are the live nodes of the map.
  get empListArray() {
    return [...self.empployee.values()];
  },
  get productItemListArray() {
    return [...self.productItem.values()];
  },
  get supplierListArray() {
    return [...self.supplier.values()];
  },
  get GRNProductWithRefItemList() {
    return [...self.gRNProductWithRef.values()];
  },
})).actions((self) => {
  // The maps have different record types, so their methods cannot be called through a name without
  // this cast. The types of the records are checked in the signatures of put and addOnce instead.
  const mapOf = (name: MapName) => self[name] as IMSTMap<IAnyModelType>;

  // Detached rather than deleted: a screen that is sliding out can still read what it holds.
  function takeOut(record: IAnyStateTreeNode | undefined) {
    // Detaching also clears the place in the parent: a branch becomes undefined and a map loses
    // the entry. Nothing happens for undefined, so removing an unknown id or an empty branch is
    // harmless.
    if (record) detach(record);
  }

  // Replaces the record as a whole. What the caller leaves out is emptied by fit instead of
  // keeping its former value: saving { token: 'new' } over a user named 'Rahim' leaves
  // strDisplayName null.
  const save =
    <Name extends BranchName>(name: Name) =>
    (record: SnapshotIn<(typeof branches)[Name]>) =>
      void Object.assign(self, { [name]: fit(branches[name], record) });

  const drop = (name: BranchName) => () => takeOut(self[name]);

  // The way into the maps for the adders as well as for load. The entry is stored under its own
  // id, as text, so 7 becomes '7'; an id already present has its record replaced and keeps its
  // place in the order.
  function putInto(name: MapName, record: unknown) {
    const entry = fit(maps[name], record);
    // An id that cannot be read as text comes out of fit as undefined. Such a record, or one with
    // an empty id, has no usable key and is skipped silently.
    if (entry.id) mapOf(name).put(entry);
  }

  const put =
    <Name extends MapName>(name: Name) =>
    (record: SnapshotIn<(typeof maps)[Name]>) =>
      putInto(name, record);

  // A duplicate leaves the stored record untouched and answers { err }; otherwise the answer is
  // undefined. Nothing is thrown, so the caller has to look at the result.
  const addOnce =
    <Name extends MapName>(name: Name, err: string) =>
    (record: SnapshotIn<(typeof maps)[Name]> & { id: string }) => {
      if (mapOf(name).has(record.id)) return { err };
      putInto(name, record);
    };

  // Keys are text, so 5 and '5' name the same entry.
  const remove = (name: MapName) => (id: Key) => takeOut(mapOf(name).get(String(id)));

  // Copied into an array first, because each takeOut deletes from the map that is being walked.
  const clear = (name: MapName) => () => Array.from(mapOf(name).values()).forEach(takeOut);

  // The branches and maps follow their name lists, but the plain properties are reset by hand. A
  // new one has to be added here, or it outlives a logout.
  function empty() {
    for (const name of branchNames) drop(name)();
    for (const name of mapNames) clear(name)();
    self.userColorScheme = null;
    self.hydrated = false;
  }

  return {
    setUserColorScheme(scheme: 'light' | 'dark' | 'auto') {
      self.userColorScheme = scheme === 'auto' ? null : scheme;
    },
    hydrate() {
      self.hydrated = true;
    },

    userInfoSave: save('userInfo'),
    customerRegInfoSave: save('customerRegInfo'),
    previousLocationInfoSave: save('previousLocationInfo'),
    menuTabSave: save('menuTab'),
    audioRecordSave: save('audioRecord'),
    permisionInfoSave: save('permisionInfo'),
    permisionInfoDelete: drop('permisionInfo'),
    sbuSave: save('sbu'),
    clearSBU: drop('sbu'),
    drawerMenuNameSave: save('drawerMenu'),
    drawerSubMenuNameSave: save('drawerSubMenu'),
    drawerSubMenuClean: drop('drawerSubMenu'),
    draftOwnersSave: save('draftOwners'),

    addToEmployee: addOnce('empployee', 'Employee is already added'),
    removeFromEmp: remove('empployee'),
    clearEmpList: clear('empployee'),

    addToProdectItem: addOnce('productItem', 'Item is already added'),
    removeFromProductItem: remove('productItem'),
    clearProductItem: clear('productItem'),

    addToSupplier: addOnce('supplier', 'Item is already added'),
    removeFromSupplier: remove('supplier'),
    clearSupplier: clear('supplier'),

    addGRNProductWithRef: put('gRNProductWithRef'),
    removeGRNProductWithRef: remove('gRNProductWithRef'),
    clearGRNProductWithRef: clear('gRNProductWithRef'),

    addStep: put('step'),
    clearStep: clear('step'),

    // Wipes the whole mmkv store, including keys that were written by other code.
    logout() {
      empty();
      mmkv.clearAll();
    },

    /** Takes over what still fits of a saved state; `rowsOf` answers a map's entries in order. */
    load(saved: Record<string, unknown>, rowsOf: (name: MapName) => unknown[]) {
      // Emptied first, so that nothing from the present state remains where the saved one has a
      // gap. This also sets hydrated back to false until hydrate is called.
      empty();
      // Checked here because the scheme does not pass through fit. Any other value leaves null,
      // which currentColorScheme reads as 'auto'.
      const scheme = saved.userColorScheme;
      if (scheme === 'light' || scheme === 'dark') self.userColorScheme = scheme;
      for (const name of branchNames) {
        const record = saved[name];
        // No recording outlives the app, so neither does the flag that one runs.
        if (isObject(record) && name !== 'audioRecord') save(name)(record);
      }
      // Put in one by one in the saved order, since the order of insertion is the order in which
      // the lists show them.
      for (const name of mapNames) rowsOf(name).forEach((row) => putInto(name, row));
    },
  };
});

export type RootStore = Instance<typeof RootStoreModel>;

/**
 * Each call makes a separate tree, so code that is to share state has to use the one instance
 * below.
 */
export const createRootStore = (): RootStore => RootStoreModel.create();

/** All state that outlives a screen. */
export const rootStore = createRootStore();
