namespace Game.Tests;

/// <summary>A world with test purchases.</summary>
public sealed class PayingWorld : IDisposable
{
    private readonly string dataFolder = Directory.CreateTempSubdirectory("player").FullName;

    public ScreensWorld World { get; }

    public PayingWorld()
    {
        Directory.CreateDirectory(Path.Combine(dataFolder, "services"));
        File.WriteAllText(Path.Combine(dataFolder, "services", "payment.json"), """{"testPurchases":true}""");
        World = new ScreensWorld(dataFolder: dataFolder);
    }

    /// <summary>Completes the current charge.</summary>
    public static void Pay() => UPayment.Instance!.OnPayHandleResult(UPaymentResultCode.PAYMENT_SUCCESS);

    public static T Page<T>(string widget) where T : Component
        => Content.Template("Widgets/" + widget)!.Copy(global::Engine.World.Find("_NormalRoot")!.Transform).Get<T>()!;

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(dataFolder, true);
    }
}
