namespace Game.Framework;

public enum DravoInspectorType { NONE, LABEL, TAG, BUTTON, HIDE, BOX_START, BOX_END, BAR }

/// <summary>Describes how a tool displays a component's settings. The game doesn't read it.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public class DravoInspector(DravoInspectorType inspectorTypeVal) : Attribute
{
    public readonly DravoInspectorType m_inspectorType = inspectorTypeVal;
}

/// <summary>A caption. Other settings can refer to a key of this one, and are then visible only while it has the key's value.</summary>
public sealed class DravoInspectorLabel(string labelVal) : DravoInspector(DravoInspectorType.LABEL)
{
    public readonly string m_label = labelVal;
    public string toolTip = "";
    public float height;
    /// <summary>"key,value;key,value".</summary>
    public string keySet = "";
    public string keyGet = "";
}

public sealed class DravoInspectorTag(string tagValue) : DravoInspector(DravoInspectorType.TAG)
{
    public readonly string m_tag = tagValue;
}

/// <summary>A button that calls a method of the component.</summary>
public sealed class DravoInspectorButton(string labelValue, string methodValue) : DravoInspector(DravoInspectorType.BUTTON)
{
    public readonly string[] m_btns = [labelValue, methodValue];
    public bool isRefresh;
}

/// <summary>Groups the following settings in a box, up to its end.</summary>
public sealed class DravoInspectorBoxStart(bool isFirstVal) : DravoInspector(DravoInspectorType.BOX_START)
{
    public readonly bool m_isFirst = isFirstVal;
}

public sealed class DravoInspectorBoxEnd() : DravoInspector(DravoInspectorType.BOX_END);
