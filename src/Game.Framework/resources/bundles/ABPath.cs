namespace Game.Framework;

/// <summary>Where downloadable assets come from: an editor's own loader, a release folder beside the game, the content server.</summary>
public enum ABPath { 编辑, 测试, 线上 }
