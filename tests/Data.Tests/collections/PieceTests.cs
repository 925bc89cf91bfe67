namespace Game.Tests;

public sealed class PieceTests
{
    [Fact]
    public void Complete_sets_of_pieces_are_listed_first()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        // 405 makes a one-star card, 462 and 463 one with five stars.
        foreach (var (piece, needed) in new[] { (405, 3), (462, 20), (463, 20), (640, 10) })
        {
            UDataManager.GetValueById<UDataItem>(piece)!.pieceCompose = needed;
            world.Store.AddItemCount(piece, needed - 1);
        }
        Assert.Equal([462, 463, 405], profile.GetCardPiece().Select(piece => piece.cardPieceId));
        Assert.False(profile.PackageRedP());

        world.Store.AddItemCount(405, 1);
        world.Store.AddItemCount(640, 1);
        Assert.Equal([405, 462, 463], profile.GetCardPiece().Select(piece => piece.cardPieceId));
        Assert.True(profile.PackageRedP());
    }

    [Fact]
    public void Items_that_are_pieces_are_recognised_by_their_id()
    {
        using var world = new PlayerWorld();
        int[] pieces = [17, 220, 222, 400, 496, 548, 563, 630, 650, 1051, 1058];
        int[] others = [105, 223, 399, 497, 501, 651, 1001];
        Assert.Equal(pieces, pieces.Concat(others).Where(world.Profile.IsPiece));
    }
}
