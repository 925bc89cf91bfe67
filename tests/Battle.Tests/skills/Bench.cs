using System.Numerics;

namespace Game.Tests;

/// <summary>An attacker at the middle of the lane, and sandbags where a test wants them.</summary>
public sealed class Bench : IDisposable
{
    public Arena Arena { get; } = new(0.5f);
    public Striker Striker { get; }

    public Bench()
    {
        ResourcePool.InitDic();
        var obj = new SceneObject("striker") { Layer = ConstData.PlayerLayer };
        obj.Hide();
        var body = new SceneObject("body", obj.Transform);
        body.Add<Figure>().model = Content.Model("Models/Monsters/drevon");
        body.Add<Animator>().machine = Content.Machine("Animators/Enemy");
        Striker = obj.Add<Striker>();
        obj.Show();
        Arena.Run(0.1f);
    }

    public Sandbag Put(float z, float y = 0)
    {
        var obj = new SceneObject("sandbag") { Layer = ConstData.EnemyLayer };
        obj.Hide();
        obj.Transform.Position = new Vector3(0, y, z);
        obj.Add<WalkController>().center = new Vector3(0, 1, 0);
        obj.Add<Animator>();
        var bag = obj.Add<Sandbag>();
        obj.Show();
        return bag;
    }

    /// <summary>Plays an attack from the templates of skills, as the state of an attack does.</summary>
    public NormalSkill Play(string template)
    {
        var attack = Content.Template("Prefab/Skills/" + template)!.Copy(Striker.Transform).Get<NormalSkill>()!;
        Striker.animator.Play("Attack0");
        Arena.Run(Time.FrameStep);
        attack.Object.Show();
        return attack;
    }

    public void Dispose() => Arena.Dispose();
}
