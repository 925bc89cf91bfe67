namespace Game.Framework;

/// <summary>The source of downloadable assets: a developer's loader, a folder beside the game, or the content server.</summary>
public enum ABPath { 编辑, 测试, 线上 }
