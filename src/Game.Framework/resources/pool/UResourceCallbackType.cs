namespace Game.Framework;

/// <summary>When the progress of making copies ahead is told: once a frame, or after each copy.</summary>
public enum UResourceCallbackType { 每帧结束回调, 每次加载回调 }
