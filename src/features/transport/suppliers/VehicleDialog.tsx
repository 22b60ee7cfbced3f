/*
 * Draws the dialog in which one vehicle is picked for the ticked deliveries. It keeps no state of
 * its own: the parent owns the open flag, the form and the action. Save validates the form and
 * then runs the action with the chosen option; while that is busy, the field is held and the
 * button disabled.
 */
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Action } from '@/patterns/acting/useAction';
import { Fields } from '@/patterns/forms/Fields';
import type { Choices } from '@/patterns/forms/useOptions';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import type { DropDownOption } from '@/ui/fields/options';
import { Held } from '@/ui/frame/Held';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { COLORS, SIZES } from '@/ui/theme';

/**
 * The parent's form has no defaults, so this is undefined until a vehicle is picked; hence the
 * check before `assign.run`.
 */
export type VehicleChoice = { vehicleNo?: DropDownOption | null };

type Props = {
  open: boolean;
  onClose: () => void;
  /** How many deliveries get the vehicle. */
  count: number;
  /**
   * Belongs to the parent, which resets it whenever the selection changes by a tick.
   */
  form: UseFormReturn<VehicleChoice>;
  vehicles: Choices;
  /**
   * `run` takes the whole option, not its id; the request reads `value` from it.
   */
  assign: Action<[vehicle: DropDownOption]>;
};

/** A press anywhere beside its list and its button closes it. */
export const VehicleDialog = ({ open, onClose, count, form, vehicles, assign }: Props) => (
  <Layer open={open} onClose={onClose} closesOutside label="Vehicle" style={styles.backdrop}>
    <View style={[dialogLook.box, styles.box]}>
      {/* The view takes the press that a held field would let through to what closes the dialog. */}
      <View collapsable={false}>
        <Held isHeld={assign.busy}>
          <Fields
            form={form}
            fields={[
              {
                name: 'vehicleNo',
                as: 'choice',
                label: 'Vehicle No',
                required: true,
                from: vehicles,
              },
            ]}
          />
        </Held>
      </View>
      <View style={styles.foot}>
        <View style={styles.count}>
          {count > 0 && (
            <CustomTextNew
              text={`For ${count} ${count > 1 ? 'deliveries' : 'delivery'}`}
              txtAlign="center"
              lineHight={20}
            />
          )}
        </View>
        <CustomButtonNew
          btnText="Save"
          isLoading={assign.busy}
          disabled={assign.busy}
          onBtnPress={() =>
            void form.handleSubmit(({ vehicleNo }) => vehicleNo && assign.run(vehicleNo))()
          }
        />
      </View>
    </View>
  </Layer>
);

/**
 * `box-none` lets a press on a view's own empty area fall through to what lies behind, while its
 * children still take theirs. `none` shuts out the children too, so a press on the count also
 * closes the dialog. The box is half as high as `SIZES.height`: 400 where that is 800.
 */
const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: 20, backgroundColor: COLORS.transparentDark },
  box: {
    justifyContent: 'space-between',
    height: SIZES.height / 2,
    padding: 24,
    pointerEvents: 'box-none',
  },
  foot: { gap: 10, pointerEvents: 'box-none' },
  count: { pointerEvents: 'none' },
});
