namespace Game.Data;

/// <summary>The graphics quality that the machine can handle.</summary>
public enum QualityLevel
{
    None = 0, Low = 1, Middle = 2, High = 3,
}

/// <summary>What a panel animation moves.</summary>
public enum AnimType
{
    LocalMove = 0, Scale = 1, LocalRotation = 2, Faded = 3,
}

/// <summary>The channel of a login button.</summary>
public enum TypeChannel
{
    Type360 = 0,
}
