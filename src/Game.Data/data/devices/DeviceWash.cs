namespace Game.Data;

/// <summary>Replaces an extra attribute of an equipped device with one of another device, which is used up.</summary>
public static class DeviceWash
{
    /// <summary>The price in diamonds for refusing the new attribute and keeping the old one.</summary>
    public const int KeepPrice = 10;
    private const string PendingKey = "drawnWash";

    /// <summary>
    /// The pending wash, while the player has neither accepted nor refused it: which attribute of the equipped device is replaced with which
    /// one of the material. It is saved, and the material can't be used for anything else meanwhile.
    /// </summary>
    public static (Device Equipped, int EquippedAttrIndex, Device Material, int MaterialAttrIndex)? Pending
    {
        get
        {
            var washes = SaveText.ParseList(UPlayerUtils.GetString(PendingKey, ""), 6, static numbers => (
                Equipped: new Device(numbers[0], numbers[1]), EquippedAttrIndex: numbers[2],
                Material: new Device(numbers[3], numbers[4]), MaterialAttrIndex: numbers[5]));
            if (washes is not [var wash]) return null;
            var isStillPossible = DataManager.Instance.IsDeviceEquiped(DataManagerExternal.AnyHero, wash.Equipped.deviceId, wash.Equipped.index)
                && DataManager.Instance.IsDeviceUnequipped(wash.Material)
                && HasExtra(wash.Equipped, wash.EquippedAttrIndex)
                && HasExtra(wash.Material, wash.MaterialAttrIndex);
            return isStillPossible ? wash : null;
        }
        set
        {
            var text = value is var (equipped, equippedAttrIndex, material, materialAttrIndex)
                ? $"{equipped.deviceId}_{equipped.index}_{equippedAttrIndex}_{material.deviceId}_{material.index}_{materialAttrIndex}"
                : "";
            UPlayerUtils.Save(PendingKey, text);
        }
    }

    public static float Weight(Device material, DeviceAdditiveAttrInfo extra)
        => ConfigData.Instance.deviceAdditiveAttrData[material.level][extra.stars][extra.attrType].weight;

    /// <summary>What an extra attribute adds to a device's power.</summary>
    public static float PowerOf(DeviceAdditiveAttrInfo extra) => extra.attrValue * DeviceExtras.PowerPerPoint((DerectAttrEnum)extra.attrType);

    /// <summary>Draws one of the material's attributes by weight. Null for the highest possible draw, or if there are none.</summary>
    public static int? Draw(IReadOnlyList<float> weights)
    {
        var roll = Dice.Float(0, weights.Sum());
        var sum = 0f;
        for (var i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            if (sum > roll) return i;
        }
        return null;
    }

    /// <summary>The attribute as it would be on the equipped device, with its grade there.</summary>
    public static DeviceAdditiveAttrInfo TransferTo(Device equipped, DeviceAdditiveAttrInfo extra)
        => new(DeviceExtras.GradeOf(equipped, extra), extra.attrType, extra.attrValue);

    /// <summary>
    /// Replaces the attribute and puts the new one last. Returns false and changes nothing if the material is no longer free.
    /// </summary>
    public static bool ReplaceExtra(DataManager profile, Device equipped, int equippedAttrIndex, Device material, int materialAttrIndex)
    {
        var extras = equipped.DeviceAdditiveAttrInfoLst;
        if (equippedAttrIndex < 0 || equippedAttrIndex >= extras.Count) return false;
        if (material.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(materialAttrIndex) is not { } extra) return false;
        if (!UseMaterial(profile, material)) return false;
        extras.RemoveAt(equippedAttrIndex);
        extras.Add(TransferTo(equipped, extra));
        DeviceExtras.Save(equipped, extras);
        return true;
    }

    public static bool UseMaterial(DataManager profile, Device material)
        => profile.IsDeviceAvailable(material) && UDataSupport.Instance.UseDevice(material.deviceId, material.index);

    private static bool HasExtra(Device device, int attrIndex) => device.DeviceAdditiveAttrInfoLst.ElementAtOrDefault(attrIndex) != null;
}
