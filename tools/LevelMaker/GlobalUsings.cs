global using Engine;
global using Game.Battle;
global using Game.Data;
global using Game.Framework;
