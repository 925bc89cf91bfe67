namespace Game.Data;

/// <summary>One extra attribute of a device goes, one of another device comes. The other one is used up.</summary>
public static class DeviceWash
{
    /// <summary>The diamonds for which a line that has come goes again.</summary>
    public const int KeepPrice = 10;
    private const string Drawn = "drawnWash";

    /// <summary>
    /// Which line of the worn device goes and which one of the material comes, until the player answers. It waits through a restart too, and
    /// meanwhile the material is not to be had for anything else.
    /// </summary>
    public static (Device Worn, int Goes, Device Material, int Comes)? Waiting
    {
        get
        {
            var saved = SaveText.List(UPlayerUtils.GetString(Drawn, ""), 6,
                static part => (Worn: new Device(part[0], part[1]), Goes: part[2], Material: new Device(part[3], part[4]), Comes: part[5]));
            return saved is [var wash] && DataManager.Instance.IsDeviceEquiped(0, wash.Worn.deviceId, wash.Worn.index)
                && DataManager.Instance.IsDeviceSpare(wash.Material) && Has(wash.Worn, wash.Goes) && Has(wash.Material, wash.Comes) ? wash : null;
        }
        set => UPlayerUtils.Save(Drawn, value is var (worn, goes, material, comes)
            ? $"{worn.deviceId}_{worn.index}_{goes}_{material.deviceId}_{material.index}_{comes}" : "");
    }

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

    private static bool Has(Device device, int line) => device.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(line) != null;
}
