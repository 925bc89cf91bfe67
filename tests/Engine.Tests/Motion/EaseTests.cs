namespace Engine.Tests;

public sealed class EaseTests
{
    [Theory]
    [InlineData(0, 0.5f, 0.75f)]
    [InlineData(1, 0.3f, 0.3f)]
    [InlineData(2, 0.5f, 0.2928932f)]
    [InlineData(5, 0.5f, 0.25f)]
    [InlineData(7, 0.75f, 0.875f)]
    [InlineData(8, 0.5f, 0.125f)]
    [InlineData(12, 0.5f, 0.9375f)]
    [InlineData(14, 0.5f, 0.03125f)]
    [InlineData(18, 0.5f, 0.96875f)]
    [InlineData(20, 0.6f, 0.2f)]
    [InlineData(24, 0.5f, 1.015625f)]
    [InlineData(25, 0.5f, 0.5f)]
    [InlineData(26, 0.5f, -0.0876975f)]
    [InlineData(28, 0.25f, -0.0996818f)]
    [InlineData(30, 0.5f, 0.765625f)]
    [InlineData(32, 0, 1)]
    public void Ease_numbers_match_the_standard_curves(int ease, float time, float expected)
        => Assert.Equal(expected, ((Ease)ease).Evaluate(time), 1e-5f);

    [Fact]
    public void Every_ease_starts_at_0_and_ends_at_1()
    {
        for (var ease = Ease.Unset; ease < Ease.Zero; ease++) Assert.Equal((0f, 1f), (MathF.Round(ease.Evaluate(0), 6), ease.Evaluate(1)));
    }

    [Theory]
    [InlineData("0:0 1:1", 0.25f, 0.25f)]
    [InlineData("1:2 3:4", 0, 2)]
    [InlineData("1:2 3:4", 9, 4)]
    [InlineData("0:0:0 1:1:0", 0.25f, 0.15625f)]
    [InlineData("0:0 1:1:1:0 2:0:0", 0.5f, 0.5f)]
    [InlineData("0:0 1:1:1:0 2:0:0", 1.5f, 0.5f)]
    [InlineData("0:5", 3, 5)]
    public void A_curve_passes_through_its_keys(string text, float time, float value)
    {
        Assert.True(Curve.TryParse(text, out var curve));
        Assert.Equal(value, curve.Evaluate(time), 1e-6f);
    }

    [Theory, InlineData(""), InlineData("0"), InlineData("0:1 0:2"), InlineData("0:x"), InlineData("0:1:2:3:4")]
    public void Invalid_curve_texts_are_rejected(string text) => Assert.False(Curve.TryParse(text, out _));
}
