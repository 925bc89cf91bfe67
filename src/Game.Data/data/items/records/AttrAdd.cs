namespace Game.Data;

/// <summary>One bonus: on a base attribute or on a fighting value, flat or in percent.</summary>
public sealed class AttrAdd
{
    public bool isDerectAttr;
    public AttrEnum attr;
    public DerectAttrEnum derectAttr;
    public bool isPercent;
    public float addNum;

    public AttrAdd() { }

    public AttrAdd(AttrEnum attr, bool isPercent, float addNum)
    {
        this.attr = attr;
        this.isPercent = isPercent;
        this.addNum = addNum;
    }

    public AttrAdd(DerectAttrEnum derectAttr, bool isPercent, float addNum)
    {
        isDerectAttr = true;
        this.derectAttr = derectAttr;
        this.isPercent = isPercent;
        this.addNum = addNum;
    }
}
