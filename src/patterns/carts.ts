import { useFocusEffect } from '@react-navigation/native';
import { rootStore } from '@/store/RootStore';

function emptyCarts() {
  rootStore.clearSupplier();
  rootStore.clearEmpList();
  rootStore.clearProductItem();
  rootStore.clearGRNProductWithRef();
}

/** For landing screens: whoever is back here has left every form, and what was picked for it. */
export const useEmptyCarts = () => useFocusEffect(emptyCarts);
