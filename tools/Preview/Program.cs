using System.Reflection;
using Engine.Desktop;
using Preview;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}
if (VirtualScreen.Run(args) is { } exitCode) return exitCode;

var errors = 0;
World.Reset(new WorldServices { DataFolder = Environment.GetEnvironmentVariable(Folders.DataVariable) });
foreach (var assemblyPath in Directory.GetFiles(AppContext.BaseDirectory, "Game.*.dll")) ComponentType.Register(Assembly.LoadFrom(assemblyPath));
Log.LineWritten += (level, _) =>
{
    if (level == LogLevel.Error) errors++;
};
using var window = new GameWindow("Preview", options.Width, options.Height, isHidden: true);
Display.Quality = 2;
if (options.IsShots)
{
    var folder = Path.GetDirectoryName(options.OutputPath)!;
    foreach (var (name, shot) in Shot.Read(options.Source!)) Save(Studio.Take(shot, window), Path.Combine(folder, name));
}
#if GAME
else if (options.IsTour)
{
    Tour.Walk(options.Source!, options.OutputPath, options.Language, window);
}
else if (options.IsHeroes)
{
    Save(HeroPicture.Take(options.Source!, window), options.OutputPath);
}
else if (options.Segment != null)
{
    if (LevelPicture.Take(options.Segment, options.X, options.Seconds, window) is { } picture) Save(picture, options.OutputPath);
}
#endif
else if (options.Source == null)
{
    Save(Studio.Take(options.Shot, window), options.OutputPath);
}
else
{
    OpenSource(options);
    window.StepAndDraw(Math.Max(1, (int)MathF.Round(options.Seconds / Time.FrameStep)));
    window.DrawComplete();
    Save(window.Capture(), options.OutputPath);
}
return errors > 0 ? 1 : 0;

void Save(Screenshot picture, string path)
{
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
    picture.Save(path);
    Console.WriteLine($"{path}{(errors > 0 ? $", {errors} errors" : "")}");
}

static void OpenSource(Options options)
{
#if GAME
    if (GameScreen.Open(options.Source!, options.Language)) return;
#endif
    if (Content.Template(options.Source!) is not { } template) return;
    // Screen parts without their own canvas need one, as in the game.
    var parent = template.Transform is UIRect && template.Get<Canvas>() == null ? Canvas.Create("Preview").Transform : null;
    template.Copy(parent).Show();
}
