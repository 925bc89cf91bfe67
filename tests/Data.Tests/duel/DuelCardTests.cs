namespace Game.Tests;

public sealed class DuelCardTests
{
    /// <summary>Weights 5, 3 and 2; a dice between 0 and 1 stands for each of the ten numbers.</summary>
    [Theory]
    [InlineData(0f, new[] { 1, 2, 3 })]
    [InlineData(0.65f, new[] { 2, 3, 1 })]
    [InlineData(0.95f, new[] { 3, 1, 2 })]
    public void Three_different_cards_lie_there_whatever_was_drawn(float dice, int[] expected)
    {
        using var world = new PlayerWorld().Started();
        Dice.Source = new ScriptedDice(dice);
        List<JueDouAttrAdd> table = [new() { id = 1, weight = 5 }, new() { id = 2, weight = 3 }, new() { id = 3, weight = 2 }];
        Assert.Equal(expected, DuelCards.Draw(table).Select(card => card.id));
    }
}
