namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>Events from the publisher's services.</summary>
    public static class UListeners
    {
        public static event Action<bool> OnChannelLoginListener
        {
            add => UTervolk.OnChannelLoginListener += value;
            remove => UTervolk.OnChannelLoginListener -= value;
        }

        public static event Action OnGotPackageListData
        {
            add => UTervolk.OnGotPackageListData += value;
            remove => UTervolk.OnGotPackageListData -= value;
        }

        /// <summary>Raised once when the services have started; immediately if they already have.</summary>
        public static event Action OnInit
        {
            add
            {
                UTervolk.OnInit += value;
                if (UTervolk.isAlreadyInited) value();
            }
            remove => UTervolk.OnInit -= value;
        }

        public static event Action<string> OnGotServerRewardData
        {
            add => UTervolk.OnGotServerRewardData += value;
            remove => UTervolk.OnGotServerRewardData -= value;
        }

        /// <summary>Raised when a charge starts (true) and when its result arrives (false), with the charge's id.</summary>
        public static event Action<bool, int> OnPayTriggerEvent
        {
            add => UPayment.onPayTriggerEvent += value;
            remove => UPayment.onPayTriggerEvent -= value;
        }

        /// <summary>Raised when a charge has ended: success, charge id, price.</summary>
        public static event Action<bool, int, float, ULogData?> OnPayEvent
        {
            add
            {
                if (UPayment.Instance is { } payment) payment.onPayEvent += value;
            }
            remove
            {
                if (UPayment.Instance is { } payment) payment.onPayEvent -= value;
            }
        }

        public static void addMemWatcher() => Bridge?.addMemWatcher();
    }
}
