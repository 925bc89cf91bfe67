namespace Game.Data;

/// <summary>One attribute of a card.</summary>
public sealed class CardAttr(AttrEnum attrEnum, float value)
{
    public AttrEnum attrEnum = attrEnum;
    public float value = value;
}

/// <summary>One attribute of a capsule.</summary>
public sealed class CapsuleDttr(DerectAttrEnum derectAttrEnum, float value)
{
    public DerectAttrEnum derectAttrEnum = derectAttrEnum;
    public float value = value;
}

/// <summary>One attribute of a relic node.</summary>
public sealed class HolyAttr(AttrEnum attrEnum, float value)
{
    public AttrEnum attrEnum = attrEnum;
    public float value = value;
}

/// <summary>One attribute of a rune: a base attribute with a value, or a fighting value with whole points.</summary>
public sealed class RuneAttr
{
    public AttrEnum attrEnum;
    public float value;
    public DerectAttrEnum deattrEnum;
    public int values;

    public RuneAttr(AttrEnum attrEnum, float value)
    {
        this.attrEnum = attrEnum;
        this.value = value;
    }

    public RuneAttr(DerectAttrEnum deattrEnum, int values)
    {
        this.deattrEnum = deattrEnum;
        this.values = values;
    }
}

/// <summary>One extra attribute of an owned device: its grade, its kind and its value.</summary>
public sealed class DeviceAdditiveAttrInfo(int stars, int attrType, int attrValue)
{
    public int stars = stars;
    public int attrType = attrType;
    public int attrValue = attrValue;
}
