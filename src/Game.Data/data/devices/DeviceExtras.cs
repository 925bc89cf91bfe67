namespace Game.Data;

/// <summary>The extra attributes of each owned device: some at the device's own grade, others at any grade up to it.</summary>
internal static class DeviceExtras
{
    private const int LastAttributeKind = (int)DerectAttrEnum.技能冷却;
    private const int MaxGrade = 5;

    /// <summary>How likely each grade is, from 1 star to 5.</summary>
    private static readonly float[] GradeWeights = [0.6f, 0.24f, 0.1f, 0.05f, 0.01f];

    public static List<DeviceAdditiveAttrInfo> Of(int deviceId, int index)
        => SaveText.ParseList(
            UPlayerUtils.GetString(ExtrasKey(deviceId, index), ""), 3,
            numbers => new DeviceAdditiveAttrInfo(numbers[0], numbers[1], numbers[2]));

    public static void Save(int deviceId, int index, List<DeviceAdditiveAttrInfo> extras)
        => UPlayerUtils.Save(
            ExtrasKey(deviceId, index), SaveText.OfList(extras, info => $"{info.stars}_{info.attrType}_{info.attrValue}"));

    public static void Save(Device device, List<DeviceAdditiveAttrInfo> extras)
        => Save(device.deviceId, device.index, extras);

    public static void Delete(int deviceId, int index)
        => UPlayerUtils.DeleteKey(ExtrasKey(deviceId, index));

    public static void Add(int deviceId, int index, Device_AdditiveAttr_Data row)
    {
        var extras = Of(deviceId, index);
        extras.Add(new DeviceAdditiveAttrInfo(row.stars, row.attrType, Dice.Int(row.attrMin, row.attrMax)));
        Save(deviceId, index, extras);
    }

    /// <summary>Rolls the attributes of a new device.</summary>
    public static void Roll(DataManager profile, int deviceId, int index)
    {
        var device = ConfigData.Instance.deviceConfigData[deviceId];
        var ranges = ConfigData.Instance.deviceAdditiveAttrData[device.level];
        for (var i = 0; i < device.bestAttrNum; i++)
        {
            Add(deviceId, index, ranges[device.stars][DrawKind(profile.devicesAdditiveAttrWeight)]);
        }
        for (var i = 0; i < device.additiveAttrNum; i++)
        {
            var kind = DrawKind(profile.devicesAdditiveAttrWeight);
            if (DrawGrade(device.stars) is { } grade) Add(deviceId, index, ranges[grade][kind]);
        }
    }

    /// <summary>The grade that the attribute's value would have on this device. Above all ranges, or between two, it is 5.</summary>
    public static int GradeOf(Device device, DeviceAdditiveAttrInfo info)
    {
        var ranges = ConfigData.Instance.deviceAdditiveAttrData[device.level];
        for (var grade = MaxGrade; grade >= 1; grade--)
        {
            var range = ranges[grade][info.attrType];
            if (info.attrValue >= range.attrMin && info.attrValue <= range.attrMax) return grade;
            if (info.attrValue >= range.attrMax) return MaxGrade;
        }
        return 1;
    }

    /// <summary>The power by which devices are compared. Cooldown doesn't count.</summary>
    public static int Power(Device device)
    {
        var row = ConfigData.Instance.deviceConfigData[device.deviceId];
        Span<float> totals = stackalloc float[LastAttributeKind + 1];
        totals[row.mainAttrType] += row.mainAttrValue;
        foreach (var extra in device.DeviceAdditiveAttrInfoLst) totals[extra.attrType] += extra.attrValue;
        var power = 0.0;
        for (var attr = 0; attr < totals.Length; attr++) power += PowerPerPoint((DerectAttrEnum)attr) * totals[attr];
        // As a float, so that a rounding error just below a whole number doesn't cost a point.
        return (int)(float)power;
    }

    /// <summary>What one point of an attribute adds to <see cref="Power"/>.</summary>
    public static float PowerPerPoint(DerectAttrEnum attr) => attr switch
    {
        DerectAttrEnum.攻击力 => HeroPower.PerAttack,
        DerectAttrEnum.生命值 => HeroPower.PerHealth,
        DerectAttrEnum.防御力 => HeroPower.PerDefense,
        DerectAttrEnum.闪避值 or DerectAttrEnum.暴击值 or DerectAttrEnum.暴伤值 => HeroPower.PerRating,
        _ => 0,
    };

    /// <summary>How many pieces the device's set has.</summary>
    public static int PieceCountOfSet(Device_Data row)
        => ConfigData.Instance.deviceUnityData[row.unity_id].attrLength;

    /// <summary>How many pieces of a set are equipped.</summary>
    public static int EquippedCountOfSet(DataManager profile, int setId)
        => profile.devices.Values.Count(device => ConfigData.Instance.deviceConfigData[device.deviceId].unity_id == setId);

    private static int DrawKind(float[] weights)
    {
        var roll = Dice.Float(0, SumOfFirst(weights, weights.Length));
        var kind = 1;
        // The highest possible draw falls to the last kind that has a weight.
        var lastKind = Array.FindLastIndex(weights, weight => weight > 0) + 1;
        while (kind < lastKind && SumOfFirst(weights, kind) <= roll) kind++;
        return kind;
    }

    /// <summary>Returns null for the highest possible draw: the device then gets no attribute.</summary>
    private static int? DrawGrade(int maxGrade)
    {
        var roll = Dice.Fraction();
        for (var grade = 1; grade <= maxGrade; grade++)
        {
            if (roll < SumOfFirst(GradeWeights, grade) / SumOfFirst(GradeWeights, maxGrade)) return grade;
        }
        return null;
    }

    private static float SumOfFirst(float[] weights, int count)
    {
        var sum = 0f;
        for (var i = 0; i < count; i++) sum += weights[i];
        return sum;
    }

    private static string ExtrasKey(int deviceId, int index) => $"deviceAdditiveAttr_{deviceId}_{index}";
}
