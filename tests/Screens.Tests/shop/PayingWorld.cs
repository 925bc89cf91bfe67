namespace Game.Tests;

/// <summary>A world with test purchases.</summary>
public sealed class PayingWorld : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("player").FullName;

    public ScreensWorld World { get; }

    public PayingWorld()
    {
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "payment.json"), """{"testPurchases":true}""");
        World = new ScreensWorld(data: data);
    }

    /// <summary>Completes the current charge.</summary>
    public static void Pay() => UPayment.Instance!.OnPayHandleResult(UPaymentResultCode.PAYMENT_SUCCESS);

    public static T Page<T>(string widget) where T : Component
        => Content.Template("Widgets/" + widget)!.Copy(global::Engine.World.Find("_NormalRoot")!.Transform).Get<T>()!;

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(data, true);
    }
}
