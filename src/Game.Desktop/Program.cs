using System.Reflection;
using Engine;
using Engine.Desktop;
using Game;

World.Reset(new WorldServices { DataFolder = Folders.FindData("Lumaron") });
foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(part));
// Opening the window takes as long as reading what the first steps need, so both go on at once.
var tables = Task.WhenAll(Task.Run(() => ConfigData.Instance), Task.Run(UDataManager.Initialize), Task.Run(() => EffectBook.Current));
Scenes.Load("Start");
using var window = new GameWindow("Lumaron");
// The pictures of nearly every screen, so that the first one stands there whole.
foreach (var sprite in (string[])["panel", "num_0", "logo"]) Content.Sprite(sprite)?.Picture.ReadAhead();
tables.Wait();
window.Run();
