namespace Game.Data;

/// <summary>An item that can be put into a hero's slot: a card or a capsule.</summary>
internal interface IHeroGear
{
    int ItemId { get; }
    int Index { get; }
    /// <summary>The slot that the item is in, or -1.</summary>
    int Slot { get; set; }
}
