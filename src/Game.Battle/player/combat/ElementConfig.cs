namespace Game.Battle;

/// <summary>One element that a hero may add to his hits.</summary>
public sealed class ElementConfig
{
    public ElementTypeShow element;
    /// <summary>Chance in percent.</summary>
    public int rate;

    public AttrEnum attrEnum { get; set; }
    public float attrVal { get; set; }
}
