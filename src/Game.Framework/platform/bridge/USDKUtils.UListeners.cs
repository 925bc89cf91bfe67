namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>What the services tell the game.</summary>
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

        /// <summary>Once, when the services have started; at once when they have already.</summary>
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

        /// <summary>A charge starts (true) or its result is there (false), with its id.</summary>
        public static event Action<bool, int> OnPayTriggerEvent
        {
            add => UPayment.onPayTriggerEvent += value;
            remove => UPayment.onPayTriggerEvent -= value;
        }

        /// <summary>How a charge ended: success, its id, its price.</summary>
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
