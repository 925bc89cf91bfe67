namespace Game.Data;

/// <summary>A card or a capsule, as the slots of the heroes see it.</summary>
internal interface IHeroGear
{
    int ItemId { get; }
    int Index { get; }
    /// <summary>-1 when it lies in none.</summary>
    int Slot { get; set; }
}
