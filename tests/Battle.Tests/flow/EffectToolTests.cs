using System.Numerics;

namespace Game.Tests;

public sealed class EffectToolTests
{
    [Fact]
    public void A_weak_machine_shows_only_its_own_extra_effects_and_each_of_them_once()
    {
        using var stage = new HeroWorld();
        ResourcePool.InitDic();
        var blast = new SceneObject("Blast");
        blast.Hide();
        var tool = blast.Add<ParticleQualityTool>();
        tool.parObjs = [.. ((string[])["burst", "slash", "aura"]).Select(static name => new SceneObject(name))];
        tool.parObjs[0].Transform.LocalPosition = new Vector3(1, 2, 3);
        tool.GetParObjectsInfo();
        (tool.parInfos[1].level, tool.parInfos[2].level) = (QualityLevel.Low, QualityLevel.Middle);

        for (var time = 0; time < 2; time++)
        {
            blast.Show();
            var shown = blast.Transform.Children.Where(static effect => effect.Object.ActiveSelf).ToArray();
            Assert.Equal((2, new Vector3(1, 2, 3)), (shown.Length, shown[0].LocalPosition));
            blast.Hide();
        }
    }
}
