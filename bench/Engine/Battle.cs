using System.Collections;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Thirty heroes that run and fight, with active routines and tweens.</summary>
public static class Battle
{
    private static readonly string[] Heroes = ["volt", "bastion", "fang"];
    private static readonly string[] States = ["Move.Run", "Attack0", "Move.Idle", "Skill3"];

    public static string ContentFolder { get; } = Path.Combine(Path.GetTempPath(), $"bench-{Environment.ProcessId}");

    public static double BytesPerFrame()
    {
        StartBattle();
        for (var i = 0; i < 100; i++) World.Step();
        var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) World.Step();
        return (GC.GetAllocatedBytesForCurrentThread() - bytesBefore) / 300d;
    }

    public static double MeasureFrame()
    {
        StartBattle();
        return Measure.Time(100, World.Step);
    }

    public static SceneObject NewHero(string model, Transform? parent = null)
    {
        var obj = new SceneObject(model, parent);
        obj.Hide();
        obj.Add<Figure>().model = Content.Model("Models/Heroes/" + model) ?? throw new FileNotFoundException(model);
        obj.Add<Animator>().machine = Content.Machine("Runner");
        obj.Show();
        return obj;
    }

    /// <summary>Resets to an empty world with the game's content and an animator for its models.</summary>
    public static void ResetWorld()
    {
        if (!Directory.Exists(ContentFolder))
        {
            Directory.CreateDirectory(ContentFolder);
            foreach (var folder in Directory.GetDirectories(Folders.FindContent()))
            {
                Directory.CreateSymbolicLink(Path.Combine(ContentFolder, Path.GetFileName(folder)), folder);
            }
            var states = States.Select(state => $"<State name=\"{state}\" loop=\"true\" fade=\"0.1\" />");
            File.WriteAllText(Path.Combine(ContentFolder, "Runner.xml"), $"<Machine>{string.Concat(states)}</Machine>");
        }
        World.Reset(new WorldServices { ContentFolder = ContentFolder });
    }

    private static void StartBattle()
    {
        ResetWorld();
        for (var i = 0; i < 30; i++)
        {
            var hero = NewHero(Heroes[i % Heroes.Length]);
            hero.Get<Animator>()!.Play(States[i % States.Length], i / 30f);
            hero.Add<BusyComponent>();
        }
    }

    private sealed class BusyComponent : Component
    {
        protected override void OnStarted()
        {
            StartRoutine(RunForever());
            Tween.LocalPosition(Transform, Vector3.UnitZ * 10, 2).Looped(-1, LoopKind.BackAndForth);
        }

        private static IEnumerator RunForever()
        {
            while (true) yield return null;
        }
    }
}
