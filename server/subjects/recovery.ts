/*
 * Lets someone who cannot sign in set a new password, in three calls that build on each other:
 * mail a code, verify it for an `autoId`, then send both with the new password. The e-mail address
 * names the account each time.
 */
import { done } from '../core/answers';
import { mailRecoveryCode, recoverPassword, verifyCode } from '../world/recovery';
import { acting, open, unlessRefused, type OpenCall, type Subject } from './subject';

export const recovery: Subject = {
  'POST /AuthApps/SendOtpToRecoverPassword': open(
    acting<OpenCall>(({ world, body }) => {
      mailRecoveryCode(world, body.text('emailAddress'));
      return 'An OTP has been sent to your email';
    }),
  ),

  'POST /AuthApps/VerifyOtpToRecoverPassword': open(({ world, body }) =>
    unlessRefused(() =>
      done('OTP verified', {
        autoId: verifyCode(world, body.text('emailAddress'), body.text('otp')),
      }),
    ),
  ),

  'POST /AuthApps/RecoverPassword': open(
    acting<OpenCall>(({ world, body }) => {
      // `proof` is the `autoId` from verification. The right code without it is refused as not
      // verified.
      recoverPassword(world, {
        address: body.text('emailAddress'),
        code: body.text('otp'),
        proof: body.int('otpAutoId'),
        password: body.text('newPassword'),
      });
      return 'Your password has been changed';
    }),
  ),
};
