namespace Game.Data;

/// <summary>Whether a drop names its item or draws it.</summary>
public enum DropConfigType
{
    指定 = 0, 随机 = 1,
}

/// <summary>Color grades of drops.</summary>
public enum DropQuality
{
    白色 = 0, 蓝色 = 1, 金色 = 2, 橙色 = 4, 紫色 = 5,
}

public enum DropState
{
    注册 = 0, 缓速 = 1, 结束 = 2,
}
