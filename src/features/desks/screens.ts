export { OpenDeskIndex } from './floors/OpenDeskIndex';
export { OpenDeskAvailablity } from './grid/OpenDeskAvailablity';
export { OpenDeskQRCodeScan } from './grid/OpenDeskQRCodeScan';
export { AllPellowinSeats } from './seats/AllPellowinSeats';
export { PellowinCheckIn } from './seats/PellowinCheckIn';
export { SeatBookingInfo } from './seats/SeatBookingInfo';
