using System.Reflection;
using Engine;
using Engine.Desktop;

World.Reset(new WorldServices { DataFolder = Folders.FindData("Lumaron") });
foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(part));
using var window = new GameWindow("Lumaron");
Scenes.Load("Start");
window.Run();
