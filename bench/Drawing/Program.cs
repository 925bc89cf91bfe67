using System.Diagnostics;
using System.Numerics;
using Bench;
using Engine;
using Engine.Desktop;

// Run with GALLIUM_NOOP=1 GALLIUM_THREAD=0, so that only the CPU's work counts. Ends with an error if a frame exceeds the limit.
const double Limit = 1.3;

// A minimal animator with the one state that the figures play.
var content = Directory.CreateTempSubdirectory("bench").FullName;
foreach (var folder in Directory.GetDirectories(Folders.FindContent()))
{
    Directory.CreateSymbolicLink(Path.Combine(content, Path.GetFileName(folder)), folder);
}
File.WriteAllText(Path.Combine(content, "Runner.xml"), "<Machine><State name=\"Move.Run\" /></Machine>");
World.Reset(new WorldServices { ContentFolder = content });
using var window = new GameWindow("Bench", 1280, 720);
var camera = new SceneObject("Camera");
camera.Add<Camera>().fieldOfView = 34;
camera.Transform.Position = new Vector3(5.2f, 0.5f, 0);
camera.Transform.LookAt(new Vector3(0, 1.2f, 0));

var place = Place.Load("harbour")!;
for (var i = 0; i < 300; i++)
{
    var piece = place.Levels[0].Pieces[i % 40];
    place.CreatePiece(piece with { Position = new Vector3(-2 - i / 20 * 0.3f, 0, i % 20 * 0.4f - 4) });
}
var model = Content.Model("Models/Heroes/bastion")!;
for (var i = 0; i < 30; i++)
{
    var obj = new SceneObject("Figure");
    obj.Transform.Position = new Vector3(0, 0, i * 0.2f - 3);
    obj.Hide();
    obj.Add<Figure>().model = model;
    var animator = obj.Add<Animator>();
    animator.machine = Content.Machine("Runner");
    obj.Show();
    animator.Play("Move.Run", i / 30f);
}
// Halfway between two steps, like most pictures.
DrawWorld.Interpolates = true;
World.Step();
DrawWorld.StepProgress = 0.5f;

var bareLoop = new BareLoop(World.All<MeshRenderer>(), World.All<Figure>());
double best = double.MaxValue, bestBareLoop = double.MaxValue;
for (var round = 0; round < 30; round++)
{
    bestBareLoop = Math.Min(bestBareLoop, Measure(bareLoop.Draw));
    best = Math.Min(best, Measure(() =>
    {
        World.Step();
        window.Draw();
    }));
}
Console.WriteLine($"a frame {best:0.000} ms, bare loop {bestBareLoop:0.000} ms, {best / bestBareLoop:0.00} times (limit {Limit})");
Directory.Delete(content, true);
return best <= bestBareLoop * Limit ? 0 : 1;

static double Measure(Action draw)
{
    const int frames = 200;
    var stopwatch = Stopwatch.StartNew();
    for (var i = 0; i < frames; i++) draw();
    return stopwatch.Elapsed.TotalMilliseconds / frames;
}
