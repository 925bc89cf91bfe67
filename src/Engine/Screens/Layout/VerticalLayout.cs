namespace Engine;

/// <summary>Children in a column, from the top.</summary>
public sealed class VerticalLayout : LineLayout
{
    private protected override bool IsRow => false;
}
