using System.Numerics;

namespace Game.Screens;

/// <summary>A link as light: arcs from card to card, a spark that runs along them, and the link's name.</summary>
public sealed class LinkLight : Component
{
    private const float TotalSeconds = 2.8f;
    private const float SparkSeconds = 0.5f;
    /// <summary>How far an arc reaches beyond the middle of a card, and down behind its edge.</summary>
    private const float ArcOverhang = 4, ArcOverlap = 7;
    /// <summary>How far above the highest card the name of the link stands.</summary>
    private const float NameOffset = 52;

    public Image[] arcs = [];
    public Image spark;
    public SceneObject obj_name;
    public Text txt_name;

    public void Show(string name, CardSlot[] slots)
    {
        // Otherwise the light of the link before would slide over to this one.
        Object.Replay();
        txt_name.text = name;
        var tops = Array.ConvertAll(slots, TopOf);
        for (var i = 0; i < arcs.Length; i++)
        {
            arcs[i].Object.SetActive(i + 1 < tops.Length);
            if (i + 1 >= tops.Length) continue;
            var arc = arcs[i].Rect!;
            arc.Size = arc.Size with { X = tops[i + 1].X - tops[i].X + ArcOverhang * 2 };
            arc.LocalPosition = new Vector3((tops[i].X + tops[i + 1].X) / 2, Math.Max(tops[i].Y, tops[i + 1].Y) + arc.Height / 2 - ArcOverlap, 0);
        }
        var centerX = (tops[0].X + tops[^1].X) / 2;
        obj_name.Transform.LocalPosition = new Vector3(centerX, tops.Max(static top => top.Y) + NameOffset, 0);
        SoundManager.Play("deck.link");
        StartRoutine(MoveSpark(tops));
    }

    private System.Collections.IEnumerator MoveSpark(Vector2[] tops)
    {
        var height = arcs[0].Rect!.Height - ArcOverlap;
        spark.Object.Show();
        for (var i = 0; i + 1 < tops.Length; i++)
        {
            for (var timer = 0f; timer < SparkSeconds; timer += Time.UnscaledStep)
            {
                var progress = timer / SparkSeconds;
                var position = Vector2.Lerp(tops[i], tops[i + 1], progress);
                var rise = height * MathF.Min(1, MathF.Sin(progress * MathF.PI) * 2);
                spark.Transform.LocalPosition = new Vector3(position.X, MathF.Max(tops[i].Y, tops[i + 1].Y) + rise, 0);
                yield return null;
            }
        }
        spark.Object.Hide();
        yield return Wait.RealSeconds(TotalSeconds - SparkSeconds * (tops.Length - 1));
        Object.Hide();
    }

    private Vector2 TopOf(CardSlot slot)
    {
        var top = Transform.InverseTransformPoint(slot.Transform.TransformPoint(new Vector3(0, slot.Rect!.Max.Y, 0)));
        return new Vector2(top.X, top.Y);
    }
}
