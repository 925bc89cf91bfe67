using System.Numerics;

namespace Game.Tests;

public sealed class SoundPlayerTests
{
    /// <summary>The slot of the hero's skill, and whether a hit can interrupt it.</summary>
    [Theory]
    [InlineData(-1, false, false)]
    [InlineData(1, true, false)]
    [InlineData(1, false, true)]
    public void A_voice_stops_with_its_skill_while_that_can_be_interrupted(int skill, bool canBreak, bool isPlaying)
    {
        using var world = new HeroWorld();
        var sound = new SceneObject("sound").Add<SoundManager>();
        sound.speakAS = sound.Object.Add<SoundSource>();
        var voice = new SceneObject("call", world.Hero.Transform);
        voice.Hide();
        var player = voice.Add<SoundPlayer>();
        (player.audioType, player.ac) = (SoundPlayer.AudioType.Speak, Sounds.Clip("music/lobby"));
        world.Hero.CurSkill = skill;
        world.Hero.skills[1].isCanBeBreak = canBreak;

        voice.Show();
        Assert.True(sound.speakAS.IsPlaying);
        voice.Hide();
        Assert.Equal(isPlaying, sound.speakAS.IsPlaying);
    }

    [Fact]
    public void Preloaded_copies_are_silent_until_they_are_spawned()
    {
        using var bench = new AttackBench();
        Content.Template("Objects/Sound")!.Copy();
        var pool = DataManager.Instance.fightPool;
        pool.Spawn("BaoPoEffect", default, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: true);
        Assert.Empty(Sounds.Voices);
        pool.Spawn("BaoPoEffect", default);
        Assert.Single(Sounds.Voices);
    }
}
