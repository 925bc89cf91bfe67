namespace Game.Data;

/// <summary>One extra attribute of a device goes, one of another device comes. The other one is used up.</summary>
public static class DeviceWash
{
    /// <summary>The diamonds for which a line that has come goes again.</summary>
    public const int KeepPrice = 10;

    public static float Weight(Device material, DeviceAdditiveAttrInfo extra)
        => ConfigData.Instance.deviceAdditiveAttrData[material.level][extra.stars][extra.attrType].weight;

    /// <summary>What a line adds to a device's power.</summary>
    public static float Worth(DeviceAdditiveAttrInfo extra) => extra.attrValue * DeviceExtras.Worth((DerectAttrEnum)extra.attrType);

    /// <summary>Which attribute comes; null for the highest draw of all, and where there is none.</summary>
    public static int? Draw(IReadOnlyList<float> weights)
    {
        var draw = Dice.Float(0, weights.Sum());
        var sum = 0f;
        for (var i = 0; i < weights.Count; i++)
        {
            if ((sum += weights[i]) > draw) return i;
        }
        return null;
    }

    /// <summary>The attribute as it would be on the worn device.</summary>
    public static DeviceAdditiveAttrInfo On(Device worn, DeviceAdditiveAttrInfo extra)
        => new(DataManager.Instance.GetDeviceAddtiveStar(worn, extra), extra.attrType, extra.attrValue);

    /// <summary>The new attribute takes the last place. False, and nothing has changed, when the material isn't free any more.</summary>
    public static bool Exchange(DataManager profile, Device worn, int goes, Device material, int comes)
    {
        var extras = worn.DeviceAdditiveAttrInfoLst;
        if (goes < 0 || goes >= extras.Count || material.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(comes) is not { } extra) return false;
        if (!UseUp(profile, material)) return false;
        extras.RemoveAt(goes);
        extras.Add(On(worn, extra));
        profile.SetDeviceAdditiveAttrData(worn, extras);
        return true;
    }

    public static bool UseUp(DataManager profile, Device material)
        => profile.IsDeviceFree(material) && UDataSupport.Instance.UseDevice(material.deviceId, material.index);
}
