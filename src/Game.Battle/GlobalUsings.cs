global using Engine;
global using Game.Data;
global using Game.Framework;
