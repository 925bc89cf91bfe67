namespace Game.Data;

/// <summary>An authoring tool shows the field only while the switch stands so.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithBoolAttribute(string boolName, bool isShowWithTrue) : Attribute
{
    public string boolName { get; } = boolName;
    public bool isShowWithTrue { get; } = isShowWithTrue;
}

/// <summary>An authoring tool shows the field only while all these switches stand so.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithBoolsAttribute(bool isShowWithTrue, params string[] boolNames) : Attribute
{
    public bool isShowWithTrue { get; } = isShowWithTrue;
    public string[] boolNames { get; } = boolNames;
}

/// <summary>An authoring tool shows the field only while the choice has one of the values, or none of them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithEnumAttribute(string enumName, bool isShowWithEqual, params int[] enumIndexs) : Attribute
{
    /// <summary>The label under which the field is shown.</summary>
    public string cnName { get; } = "";
    public string enumName { get; } = enumName;
    public bool isShowWithEqual { get; } = isShowWithEqual;
    public int[] enumIndexs { get; } = enumIndexs;

    public VisibilityWithEnumAttribute(string cnName, string enumName, bool isShowWithEqual, params int[] enumIndexs)
        : this(enumName, isShowWithEqual, enumIndexs) => this.cnName = cnName;
}

/// <summary>An authoring tool shows the field only while both the switch and the choice allow it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithBoolAndEnumAttribute(
    string boolName, bool isShowWithTrue, string enumName, bool isShowWithEqual, params int[] enumIndexs) : Attribute
{
    public string boolName { get; } = boolName;
    public bool isShowWithTrue { get; } = isShowWithTrue;
    public string enumName { get; } = enumName;
    public bool isShowWithEqual { get; } = isShowWithEqual;
    public int[] enumIndexs { get; } = enumIndexs;
}

/// <summary>What an authoring tool says about a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServerDataDescAttribute(string desc) : Attribute
{
    public string desc { get; } = desc;
}
