using System.Numerics;
using Engine;
using Engine.Desktop;

World.Reset(new WorldServices { DataFolder = Folders.FindData("Lumaron") });
using var window = new GameWindow("Lumaron");

var place = Place.Load("harbour")!;
DrawWorld.Air = place.Levels[3].Air;
place.PutLevel(place.Levels[3]);

var hero = new SceneObject("Hero");
hero.Transform.Position = new Vector3(0, 0, 8);
var figure = hero.Add<Figure>();
(figure.model, figure.towardsCamera) = (Content.Model("Models/Heroes/volt"), 14);
hero.Add<BlobShadow>();
hero.Add<Walker>();

window.Run();
