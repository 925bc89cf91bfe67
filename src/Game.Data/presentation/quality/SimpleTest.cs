namespace Game.Data;

/// <summary>Logs the quality level of a phone whose Mali graphics chip has that name.</summary>
public sealed class SimpleTest : Component
{
    public string gpuName = "";

    public void Test()
    {
        var quality = DeviceQualitySettings.checkGPU_Mali(DeviceQualitySettings.WordsOf(gpuName));
        DravoLog.Log(gpuName.ToLowerInvariant(), quality);
    }
}
