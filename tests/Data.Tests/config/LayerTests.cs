namespace Game.Tests;

public sealed class LayerTests
{
    [Fact]
    public void The_player_only_layer_collides_only_with_heroes()
    {
        using var world = new TestWorld();
        int[] layers =
        [
            ConstData.PlayerLayer, ConstData.GroundLayer, ConstData.EnemyLayer, ConstData.ShieldLayer,
            ConstData.PlayerOnlyLayer, ConstData.PlayerAndEnemyLayer,
        ];
        Assert.DoesNotContain(-1, layers);
        Assert.Equal([ConstData.PlayerLayer], Enumerable.Range(0, Layers.Count).Where(layer => Layers.CanCollide(ConstData.PlayerOnlyLayer, layer)));
        Assert.True(Layers.CanCollide(ConstData.PlayerLayer, ConstData.GroundLayer));
    }
}
