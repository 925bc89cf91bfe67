using System.Numerics;

namespace ModelPacker;

/// <summary>Poses two versions of a model in every frame of every clip and measures how far their points are apart.</summary>
public static class Comparison
{
    public static (float Apart, string Where) Largest(ModelFile one, Motion[] ones, ModelFile two, Motion[] twos) =>
        ones.Zip(twos).AsParallel().Select(clips => Largest(one, clips.First, two, clips.Second)).Max();

    private static (float Apart, string Where) Largest(ModelFile one, Motion first, ModelFile two, Motion second)
    {
        var largest = (Apart: 0f, Where: "");
        for (int frame = 0; frame < first.Frames; frame++)
        {
            var (a, b) = (Skins(one, first, frame), Skins(two, second, frame));
            for (int i = 0; i < one.Points.Length; i++)
            {
                float apart = Vector3.Distance(Place(one.Points[i], a), Place(two.Points[i], b));
                if (apart > largest.Apart) largest = (apart, $"{first.Name} {frame}");
            }
        }
        return largest;
    }

    private static Matrix4x4[] Skins(ModelFile model, Motion motion, int frame) =>
        [.. model.Pose(motion, frame).Select((w, i) => Matrix4x4.CreateTranslation(-model.Joints[i].World) * w)];

    private static Vector3 Place(in Point p, Matrix4x4[] skins)
    {
        var place = Vector3.Zero;
        for (int i = 0; i < 4; i++)
            if (p.Weights[i] > 0) place += Vector3.Transform(p.Place, skins[(int)p.Joints[i]]) * p.Weights[i];
        return place;
    }
}
