namespace Game.Tests;

public sealed class DuelCardTests
{
    /// <summary>The weights are 5, 3 and 2; the random number from 0 to 1 covers the ten parts.</summary>
    [Theory]
    [InlineData(0f, new[] { 1, 2, 3 })]
    [InlineData(0.65f, new[] { 2, 3, 1 })]
    [InlineData(0.95f, new[] { 3, 1, 2 })]
    public void The_offered_duel_cards_are_always_different(float dice, int[] expected)
    {
        using var world = new PlayerWorld().Started();
        Dice.Source = new ScriptedDice(dice);
        List<JueDouAttrAdd> table = [new() { id = 1, weight = 5 }, new() { id = 2, weight = 3 }, new() { id = 3, weight = 2 }];
        Assert.Equal(expected, DuelCards.Draw(table).Select(card => card.id));
    }
}
