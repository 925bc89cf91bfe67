namespace Game.Battle;

/// <summary>Copies the position of a scene object to a record and back. Without a record the object stays where it is.</summary>
public static class TransformTransition
{
    /// <summary>Relative to the parent.</summary>
    public static TransformData ToData(Transform part)
    {
        var data = new TransformData();
        ColliderInfo2Data(data, part);
        return data;
    }

    public static TransformData ToDataWorld(Transform part)
    {
        var data = new TransformData();
        TransformInfo2DataWorld(data, part);
        return data;
    }

    public static void ColliderInfo2Data(TransformData data, Transform part)
        => (data.localPosition, data.localRotation, data.localScale) = (part.LocalPosition, part.LocalAngles, part.LocalScale);

    public static void TransformInfo2DataWorld(TransformData data, Transform part)
        => (data.localPosition, data.localRotation, data.localScale) = (part.Position, part.Angles, part.LocalScale);

    public static void TransformData2Info(Transform part, TransformData? data)
    {
        if (data != null) (part.LocalPosition, part.LocalAngles, part.LocalScale) = (data.localPosition, data.localRotation, data.localScale);
    }

    public static void TransformData2InfoWorld(Transform part, TransformData? data)
    {
        if (data != null) (part.Position, part.Angles, part.LocalScale) = (data.localPosition, data.localRotation, data.localScale);
    }

    /// <summary>Centre and size of the box, with the rotation of its object.</summary>
    public static void ColliderInfo2Data(TransformData data, ContactBox box)
        => (data.localPosition, data.localRotation, data.localScale) = (box.center, box.Transform.LocalAngles, box.size);

    public static void ColliderData2Info(Transform part, TransformData? data)
    {
        TransformData2Info(part, data);
        part.Object.Add<ContactBox>().isTrigger = true;
    }
}

/// <summary>Copies objects made from templates to records and back.</summary>
public static class PrefabInfoTransition
{
    public static PrefabInfoData ToData(Transform part)
    {
        var data = new PrefabInfoData();
        PrefabInfo2Data(data, part);
        return data;
    }

    public static PrefabInfoData ToDataWorld(Transform part)
    {
        var data = new PrefabInfoData();
        PrefabInfo2DataWorld(data, part);
        return data;
    }

    public static void PrefabInfo2Data(PrefabInfoData data, Transform part)
    {
        data.buildName = CleanName(part.Object);
        data.transformData = TransformTransition.ToData(part);
    }

    public static void PrefabInfo2DataWorld(PrefabInfoData data, Transform part)
    {
        data.buildName = CleanName(part.Object);
        TransformTransition.TransformInfo2DataWorld(data.transformData = new(), part);
    }

    public static void PrefabData2Info(Transform part, PrefabInfoData? data) => TransformTransition.TransformData2Info(part, data?.transformData);
    public static void PrefabData2InfoWorld(Transform part, PrefabInfoData? data) => TransformTransition.TransformData2InfoWorld(part, data?.transformData);

    /// <summary>A copy with a counter in parentheses gets the name of its template back.</summary>
    public static string CleanName(SceneObject part)
    {
        if (part.Name.IndexOf('(') is > 0 and var end) part.Name = part.Name[..end].Trim();
        return part.Name;
    }
}
