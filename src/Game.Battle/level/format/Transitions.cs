namespace Game.Battle;

/// <summary>Copies the position of a scene object to a record and back. Without a record the object stays where it is.</summary>
public static class TransformTransition
{
    /// <summary>Relative to the parent.</summary>
    public static TransformData ToData(Transform transform)
    {
        var data = new TransformData();
        ColliderInfo2Data(data, transform);
        return data;
    }

    public static TransformData ToDataWorld(Transform transform)
    {
        var data = new TransformData();
        TransformInfo2DataWorld(data, transform);
        return data;
    }

    public static void ColliderInfo2Data(TransformData data, Transform transform)
    {
        data.localPosition = transform.LocalPosition;
        data.localRotation = transform.LocalAngles;
        data.localScale = transform.LocalScale;
    }

    public static void TransformInfo2DataWorld(TransformData data, Transform transform)
    {
        data.localPosition = transform.Position;
        data.localRotation = transform.Angles;
        data.localScale = transform.LocalScale;
    }

    public static void TransformData2Info(Transform transform, TransformData? data)
    {
        if (data == null) return;
        transform.LocalPosition = data.localPosition;
        transform.LocalAngles = data.localRotation;
        transform.LocalScale = data.localScale;
    }

    public static void TransformData2InfoWorld(Transform transform, TransformData? data)
    {
        if (data == null) return;
        transform.Position = data.localPosition;
        transform.Angles = data.localRotation;
        transform.LocalScale = data.localScale;
    }

    /// <summary>Center and size of the box, with the rotation of its object.</summary>
    public static void ColliderInfo2Data(TransformData data, ContactBox box)
    {
        data.localPosition = box.center;
        data.localRotation = box.Transform.LocalAngles;
        data.localScale = box.size;
    }

    public static void ColliderData2Info(Transform transform, TransformData? data)
    {
        TransformData2Info(transform, data);
        transform.Object.Add<ContactBox>().isTrigger = true;
    }
}

/// <summary>Copies objects made from templates to records and back.</summary>
public static class PrefabInfoTransition
{
    public static PrefabInfoData ToData(Transform transform)
    {
        var data = new PrefabInfoData();
        PrefabInfo2Data(data, transform);
        return data;
    }

    public static PrefabInfoData ToDataWorld(Transform transform)
    {
        var data = new PrefabInfoData();
        PrefabInfo2DataWorld(data, transform);
        return data;
    }

    public static void PrefabInfo2Data(PrefabInfoData data, Transform transform)
    {
        data.buildName = CleanName(transform.Object);
        data.transformData = TransformTransition.ToData(transform);
    }

    public static void PrefabInfo2DataWorld(PrefabInfoData data, Transform transform)
    {
        data.buildName = CleanName(transform.Object);
        data.transformData = TransformTransition.ToDataWorld(transform);
    }

    public static void PrefabData2Info(Transform transform, PrefabInfoData? data)
        => TransformTransition.TransformData2Info(transform, data?.transformData);

    public static void PrefabData2InfoWorld(Transform transform, PrefabInfoData? data)
        => TransformTransition.TransformData2InfoWorld(transform, data?.transformData);

    /// <summary>Gives a copy with a counter in parentheses the name of its template back, and returns the name.</summary>
    public static string CleanName(SceneObject sceneObject)
    {
        if (sceneObject.Name.IndexOf('(') is > 0 and var end) sceneObject.Name = sceneObject.Name[..end].Trim();
        return sceneObject.Name;
    }
}
