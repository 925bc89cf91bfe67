namespace Game.Framework;

/// <summary>The result of a charge. Only the code is meaningful.</summary>
public delegate void OnPayHandleResult(int resultCode, int charId, int price);
