/** What has reached a paired printer, and whether that one is switched on. */
export const printer = { isOn: true, received: [] as Buffer[] };

const headphones = { name: 'Headphones', deviceClass: { deviceClass: 0x0404 } };
const pocketPrinter = {
  name: 'MTP-II',
  deviceClass: { deviceClass: 0x0680 },
  async connect() {
    if (!printer.isOn) throw new Error('read failed, socket might closed or timeout');
  },
  write: async (data: string) => printer.received.push(Buffer.from(data, 'base64')),
  disconnect: async () => true,
};

export default { getBondedDevices: async () => [headphones, pocketPrinter] };
