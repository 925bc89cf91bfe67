namespace Game.Data;

/// <summary>Tells in the log which tier a phone with a graphics chip of that name belongs to.</summary>
public sealed class SimpleTest : Component
{
    public string gpuName = "";

    public void Test()
    {
        var quality = DeviceQualitySettings.checkGPU_Mali(DeviceQualitySettings.WordsOf(gpuName));
        DravoLog.Log(gpuName.ToLowerInvariant(), quality);
    }
}
