namespace Game.Framework;

public enum PushType { AD, Video, KVTWall = 3 }
