namespace Engine;

/// <summary>Children in a row, from the left.</summary>
public sealed class HorizontalLayout : LineLayout
{
    private protected override bool IsRow => true;
}
