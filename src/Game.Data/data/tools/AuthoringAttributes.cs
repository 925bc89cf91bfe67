namespace Game.Data;

/// <summary>Authoring tools show the field only if another field, a switch, has this value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithBoolAttribute(string boolName, bool isShowWithTrue) : Attribute
{
    public string boolName { get; } = boolName;
    public bool isShowWithTrue { get; } = isShowWithTrue;
}

/// <summary>Authoring tools show the field only if all these switches have this value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisibilityWithBoolsAttribute(bool isShowWithTrue, params string[] boolNames) : Attribute
{
    public bool isShowWithTrue { get; } = isShowWithTrue;
    public string[] boolNames { get; } = boolNames;
}

/// <summary>Authoring tools show the field only if an enum field has one of these values, or only if it has none of them.</summary>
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

/// <summary>Authoring tools show the field only if both conditions hold, that on the switch and that on the enum field.</summary>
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

/// <summary>The description of a field in authoring tools.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServerDataDescAttribute(string desc) : Attribute
{
    public string desc { get; } = desc;
}
