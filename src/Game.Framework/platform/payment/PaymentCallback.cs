namespace Game.Framework;

/// <summary>The answer to a purchase. <paramref name="payType"/> is a <see cref="UPayType"/>.</summary>
public delegate void PaymentCallback(UPayResult result, int costOrChargeId, int payType);
