global using Engine;
global using Game.Framework;
