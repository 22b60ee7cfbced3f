/*
 * Finds a module's picture by its name and draws it at the wanted size inside a round background.
 */
import { StyleSheet, View } from 'react-native';
import { servicePictures as drawn } from '@/assets/services/pictures';
import { Picture } from '@/platform/picture';
import { asGiven, lookUp } from '@/ui/looks/lookUp';
import { COLORS } from '@/ui/theme';

/**
 * The keys are the labels of the modules, so a label that is reworded loses its picture until its
 * key follows.
 */
const pictureOf = lookUp(asGiven, {
  'HR Core': drawn.hrCore,
  'My Tasks': drawn.myTasks,
  Quorvane: drawn.meetings,
  Culture: drawn.culture,
  CRM: drawn.crm,
  Tollimar: drawn.chat,
  Procurement: drawn.procurement,
  Sales: drawn.sales,
  Inventory: drawn.inventory,
  OPEX: drawn.opex,
  Transport: drawn.transport,
  'Wifi Zone Setup': drawn.wifiZone,
});

type Props = { name: string; SVGheight?: number; SVGwidth?: number };

/** The picture of a module in its circle. A module without one borrows that of "HR Core". */
export function SVGController({ name, SVGheight = 48, SVGwidth = 48 }: Props) {
  return (
    <View style={styles.circle}>
      <Picture
        source={pictureOf(name) ?? drawn.hrCore}
        fit="contain"
        style={{ width: SVGwidth, height: SVGheight }}
      />
    </View>
  );
}

/**
 * The padding adds 36 to each side length, so a picture of 48 gives a box of 84. A radius of 100
 * is more than half of that and makes it round.
 */
const styles = StyleSheet.create({
  circle: { padding: 18, borderRadius: 100, backgroundColor: COLORS.newGray },
});
