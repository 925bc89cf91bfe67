namespace Game.Screens;

/// <summary>A card in the row of the detail view; a tap selects it.</summary>
public sealed class DetailManualCard : ManualCard
{
    public SceneObject obj_chosen;

    protected override void Select() => GetInParents<DetailManualPanel>(withHidden: true)!.RefreshCardDetailInfo(cardId);
}
