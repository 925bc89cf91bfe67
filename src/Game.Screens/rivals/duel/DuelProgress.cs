namespace Game.Screens;

/// <summary>A duel run shown as a road, with its wins and the cards that were taken.</summary>
public sealed class DuelProgress : Component
{
    public const int MaxWins = 12;
    private static readonly Color PendingColor = new(0.35f, 0.42f, 0.7f);

    public Image line;
    /// <summary>The marks for wins that bring no card.</summary>
    public Image[] nodes = [];
    public JueDouProptyItem[] cards = [];
    /// <summary>The slots for the cards.</summary>
    public UIRect[] slots = [];
    public SceneObject next;

    /// <summary>The slot for the next card.</summary>
    public UIRect NextSlot => slots[Math.Min(DataManager.Instance.curAttrs.Count, slots.Length - 1)];

    public void Show(DataManager profile)
    {
        var wins = profile.PVPJueDouSuccessTimes;
        line.fillAmount = (wins - 1f) / (MaxWins - 1);
        for (var i = 0; i < nodes.Length; i++)
        {
            // Every third win brings a card and has no mark, so two marks stand for three wins.
            var previousWins = i + i / 2;
            nodes[i].color = previousWins < wins ? Color.White : PendingColor;
        }
        cards.Show(profile.curAttrs, static (card, attr) => card.Init(attr.id));
        next.Transform.Position = NextSlot.Position;
    }
}
