global using Engine;
global using Game.Framework;
global using static Game.Data.Saved;
