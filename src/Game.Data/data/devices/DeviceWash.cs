namespace Game.Data;

/// <summary>Replaces an extra attribute of an equipped device with one of another device, which is used up.</summary>
public static class DeviceWash
{
    /// <summary>The price in diamonds for refusing the new attribute and keeping the old one.</summary>
    public const int KeepPrice = 10;
    private const string WaitingKey = "drawnWash";

    /// <summary>
    /// The pending wash, while the player has neither accepted nor refused it: which attribute of the equipped device is replaced with which
    /// one of the material. It is saved, and the material can't be used for anything else meanwhile.
    /// </summary>
    public static (Device Worn, int WornAttrIndex, Device Material, int MaterialAttrIndex)? Waiting
    {
        get
        {
            var saved = SaveText.List(UPlayerUtils.GetString(WaitingKey, ""), 6,
                static part => (Worn: new Device(part[0], part[1]), WornAttrIndex: part[2], Material: new Device(part[3], part[4]), MaterialAttrIndex: part[5]));
            return saved is [var wash] && DataManager.Instance.IsDeviceEquiped(0, wash.Worn.deviceId, wash.Worn.index)
                && DataManager.Instance.IsDeviceSpare(wash.Material)
                && Has(wash.Worn, wash.WornAttrIndex) && Has(wash.Material, wash.MaterialAttrIndex) ? wash : null;
        }
        set => UPlayerUtils.Save(WaitingKey, value is var (worn, wornAttrIndex, material, materialAttrIndex)
            ? $"{worn.deviceId}_{worn.index}_{wornAttrIndex}_{material.deviceId}_{material.index}_{materialAttrIndex}" : "");
    }

    public static float Weight(Device material, DeviceAdditiveAttrInfo extra)
        => ConfigData.Instance.deviceAdditiveAttrData[material.level][extra.stars][extra.attrType].weight;

    /// <summary>What an extra attribute adds to a device's power.</summary>
    public static float Worth(DeviceAdditiveAttrInfo extra) => extra.attrValue * DeviceExtras.Worth((DerectAttrEnum)extra.attrType);

    /// <summary>Draws one of the material's attributes by weight. Null for the highest possible draw, or if there are none.</summary>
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

    /// <summary>The attribute as it would be on the equipped device, with its grade there.</summary>
    public static DeviceAdditiveAttrInfo On(Device worn, DeviceAdditiveAttrInfo extra)
        => new(DataManager.Instance.GetDeviceAddtiveStar(worn, extra), extra.attrType, extra.attrValue);

    /// <summary>
    /// Replaces the attribute and puts the new one last. Returns false and changes nothing if the material is no longer free.
    /// </summary>
    public static bool Exchange(DataManager profile, Device worn, int wornAttrIndex, Device material, int materialAttrIndex)
    {
        var extras = worn.DeviceAdditiveAttrInfoLst;
        if (wornAttrIndex < 0 || wornAttrIndex >= extras.Count) return false;
        if (material.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(materialAttrIndex) is not { } extra) return false;
        if (!UseUp(profile, material)) return false;
        extras.RemoveAt(wornAttrIndex);
        extras.Add(On(worn, extra));
        profile.SetDeviceAdditiveAttrData(worn, extras);
        return true;
    }

    public static bool UseUp(DataManager profile, Device material)
        => profile.IsDeviceFree(material) && UDataSupport.Instance.UseDevice(material.deviceId, material.index);

    private static bool Has(Device device, int line) => device.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(line) != null;
}
