namespace Game.Screens;

/// <summary>One card of the row above the card that is looked at.</summary>
public sealed class DetailManualCard : ManualCard
{
    public SceneObject obj_chosen;

    protected override void Choose() => GetInParents<DetailManualPanel>(true)!.RefreshCardDetailInfo(cardId);
}
