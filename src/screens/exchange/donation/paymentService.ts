import { getSmartAccount, walletClient } from '../../../store/wallet/walletSession';
import type { PaymentService } from '../../../wallet-core/account/PaymentService';

async function createPaymentService() {
  const [{ PaymentService: Service }, configs] = await Promise.all([
    import('../../../wallet-core/account/PaymentService'),
    walletClient().getConfigs(),
    getSmartAccount(),
  ]);
  return new Service(configs);
}

let service: Promise<PaymentService> | undefined;

/**
 * The payment service's client, one for everybody: it holds nothing of a member. After a failure the next one who
 * asks tries again.
 */
export function getPaymentService() {
  if (service) return service;
  const creation = createPaymentService();
  service = creation;
  creation.catch(() => (service = undefined));
  return creation;
}
