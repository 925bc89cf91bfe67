using System.Numerics;

namespace Game.Tests;

public sealed class EffectToolTests
{
    [Fact]
    public void Low_quality_shows_only_the_extra_effects_meant_for_it()
    {
        using var stage = new HeroWorld();
        ResourcePool.InitDic();
        var blast = new SceneObject("Blast");
        blast.Hide();
        var tool = blast.Add<ParticleQualityTool>();
        tool.parObjs = [.. ((string[])["burst", "slash", "aura"]).Select(static name => new SceneObject(name))];
        tool.parObjs[0].Transform.LocalPosition = new Vector3(1, 2, 3);
        tool.GetParObjectsInfo();
        tool.parInfos[1].level = QualityLevel.Low;
        tool.parInfos[2].level = QualityLevel.Middle;

        for (var round = 0; round < 2; round++)
        {
            blast.Show();
            var visibleEffects = blast.Transform.Children.Where(static effect => effect.Object.ActiveSelf).ToArray();
            Assert.Equal((2, new Vector3(1, 2, 3)), (visibleEffects.Length, visibleEffects[0].LocalPosition));
            blast.Hide();
        }
    }
}
