namespace Game.Framework;

/// <summary>The result of a charge. Only its code says something.</summary>
public delegate void OnPayHandleResult(int resultCode, int charId, int price);
