namespace Game.Screens;

/// <summary>The run of a duel as a road: its wins, and the cards that lie on it.</summary>
public sealed class DuelRoad : Component
{
    public const int MostWins = 12;
    private static readonly Color Ahead = new(0.35f, 0.42f, 0.7f);

    public Image line;
    /// <summary>The wins that bring no card.</summary>
    public Image[] nodes = [];
    public JueDouProptyItem[] cards = [];
    /// <summary>Where the cards will lie.</summary>
    public UIRect[] slots = [];
    public SceneObject next;

    /// <summary>The place for the next card.</summary>
    public UIRect Next => slots[Math.Min(DataManager.Instance.curAttrs.Count, slots.Length - 1)];

    public void Show(DataManager profile)
    {
        var wins = profile.PVPJueDouSuccessTimes;
        line.fillAmount = (wins - 1f) / (MostWins - 1);
        for (var i = 0; i < nodes.Length; i++) nodes[i].color = i + i / 2 < wins ? Color.White : Ahead;
        cards.Show(profile.curAttrs, static (card, attr) => card.Init(attr.id));
        next.Transform.Position = Next.Position;
    }
}
