namespace Game.Tests;

/// <summary>An attacker at the centre of the lane, and sandbags as needed.</summary>
public sealed class AttackBench : IDisposable
{
    public Arena Arena { get; } = new(0.5f);
    public Striker Striker { get; }

    public AttackBench()
    {
        ResourcePool.InitDic();
        var obj = new SceneObject("striker") { Layer = ConstData.PlayerLayer };
        obj.Hide();
        var body = new SceneObject("body", obj.Transform);
        body.Add<Figure>().model = Content.Model("Models/Heroes/dawn");
        body.Add<Animator>().machine = Content.Machine("Animators/Hero");
        Striker = obj.Add<Striker>();
        obj.Show();
        Arena.Run(0.1f);
    }

    public Sandbag AddSandbag(float z, float y = 0) => PassiveEnemy.Create<Sandbag>(z, y);

    /// <summary>Plays an attack of a hero, the first one with this name, as the attack state does.</summary>
    public NormalSkill Play(string heroName, string name)
    {
        var attack = Content.Template("Prefab/Heroes/" + heroName)!.Find(name)!.Copy(Striker.Transform).Get<NormalSkill>()!;
        Striker.animator.Play(attack.Get<AttackTiming>()!.state);
        Arena.Run(Time.FrameStep);
        attack.Object.Show();
        return attack;
    }

    public void Dispose() => Arena.Dispose();
}
