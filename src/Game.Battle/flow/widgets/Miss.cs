using System.Numerics;

namespace Game.Battle;

/// <summary>The word over a fighter who dodged or blocked.</summary>
public sealed class Miss : FighterMark
{
    private const float HeadMargin = 0.3f;
    /// <summary>Over the head of a giant the word would be out of the picture.</summary>
    private const float MaxHeight = 2;

    private static readonly List<Miss> visibleWords = [];

    public float showTime = 0.6f;

    private RoleBase? fighter;

    /// <summary>Shows the word over a fighter. It comes from the UI pool.</summary>
    public static void Show(string template, RoleBase fighter)
    {
        var position = fighter.Transform.Position + RoleBase.NumberSpawnOffset;
        var word = DataManager.Instance.uiPool?.Spawn(template, position, Quaternion.Identity, null, isAutoShow: false, isAdd: false);
        word?.Object.Get<Miss>()?.SetInit(fighter);
    }

    public void SetInit(RoleBase rolebase)
    {
        if (!IsUsualView) return;
        // Two hits in a row would write one word over the other.
        visibleWords.Find(word => word.fighter == rolebase)?.Object.Hide();
        fighter = rolebase;
        visibleWords.Add(this);
        Object.Show();
        var bodyHeight = BodyHeight(rolebase, 1.2f) * rolebase.Transform.LocalScale.X;
        PlaceOver(rolebase.Transform.Position + new Vector3(0, MathF.Min(bodyHeight, MaxHeight) + HeadMargin, 0));
        HideAfter(showTime);
    }

    protected override void OnDisabled()
    {
        visibleWords.Remove(this);
        Tween.KillAll(Transform);
    }
}
