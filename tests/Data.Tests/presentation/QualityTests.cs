namespace Game.Tests;

public sealed class QualityTests
{
    [Theory]
    [InlineData("Adreno (TM) 330", QualityLevel.High)]
    [InlineData("Adreno (TM) 405", QualityLevel.Middle)]
    [InlineData("Adreno (TM) 305", QualityLevel.Low)]
    [InlineData("Mali-T628", QualityLevel.High)]
    [InlineData("Mali-T760 MP8", QualityLevel.High)]
    [InlineData("Mali-450 MP", QualityLevel.Middle)]
    [InlineData("Mali-400 MP", QualityLevel.Low)]
    [InlineData("Mali-G71", QualityLevel.Middle)]
    [InlineData("PowerVR SGX 544MP", QualityLevel.Middle)]
    [InlineData("PowerVR SGX 544", QualityLevel.Low)]
    [InlineData("PowerVR Rogue G6200", QualityLevel.High)]
    [InlineData("PowerVR G6200", QualityLevel.Middle)]
    [InlineData("NVIDIA Tegra 3", QualityLevel.Middle)]
    [InlineData("NVIDIA Tegra K1", QualityLevel.High)]
    [InlineData("NVIDIA Tegra 2", QualityLevel.Low)]
    [InlineData("Vivante GC1000", QualityLevel.Low)]
    public void The_quality_of_an_Android_phone_depends_on_its_graphics_chip(string graphics, QualityLevel expected)
    {
        using var world = new TestWorld();
        PhoneInfo.Current = new PhoneInfo(Graphics: graphics, Memory: 2000);
        Assert.Equal(expected, DeviceQualitySettings.checkGPU_Android(graphics));
        PhoneInfo.Current = new PhoneInfo(Graphics: graphics, Memory: 1499);
        Assert.Equal(QualityLevel.Low, DeviceQualitySettings.checkGPU_Android(graphics));
    }

    [Theory]
    [InlineData("iPhone8,1", QualityLevel.Middle)]
    [InlineData("iPhone10,3", QualityLevel.High)]
    [InlineData("iPad4,1", QualityLevel.Low)]
    [InlineData("AppleTV5,3", QualityLevel.High)]
    public void The_quality_of_an_Apple_device_depends_on_its_generation(string model, QualityLevel expected)
    {
        using var world = new TestWorld();
        PhoneInfo.Current = new PhoneInfo(model);
        Assert.Equal(expected, DeviceQualitySettings.GetiOSQualityLevel());
    }
}
