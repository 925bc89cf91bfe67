namespace Game.Framework;

/// <summary>When the progress of preloading is reported: once per frame, or after each copy.</summary>
public enum UResourceCallbackType { 每帧结束回调, 每次加载回调 }
