using System.Reflection;
using Engine;
using Engine.Desktop;
using Game;

// "--level E40" goes straight into a fight, for whoever works on it.
if (args is ["--level", var level]) LevelChoice.Asked = level;
// Two games on one folder would write over each other's player.
var folder = Folders.FindData("Lumaron");
using var holder = Folders.Hold(folder);
World.Reset(new WorldServices { DataFolder = holder == null ? null : folder });
foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"]) ComponentType.Register(Assembly.Load(part));
// Opening the window takes as long as reading what the first steps need, so both go on at once.
var tables = Task.WhenAll(Task.Run(() => ConfigData.Instance), Task.Run(UDataManager.Initialize), Task.Run(() => EffectBook.Current));
Scenes.Load(holder == null ? "AlreadyOpen" : "Start");
using var window = new GameWindow("Lumaron");
// The pictures of nearly every screen, so that the first one stands there whole.
foreach (var sprite in (string[])["panel", "num_0", "logo"]) Content.Sprite(sprite)?.Picture.ReadAhead();
tables.Wait();
window.Run();
