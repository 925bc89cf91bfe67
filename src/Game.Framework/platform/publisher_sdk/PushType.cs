namespace Game;

public enum PushType { AD, Video, KVTWall = 3 }
