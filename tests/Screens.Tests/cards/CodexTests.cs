namespace Game.Tests;

public sealed class CodexTests
{
    [Fact]
    public void The_codex_lists_owned_cards_first()
    {
        using var world = new ScreensWorld();
        var fire = world.Profile.dir_cardsGroupByAttr[CardAndSlotAttr.火];
        var ownedCard = fire[^1];
        UDataSupport.Instance.AddItemCount(ownedCard, 1);
        var returnCount = 0;
        ManualPanel.Show(() => returnCount++);
        var (overview, detail) = (ManualPanel.Instance!.simplePanel, ManualPanel.Instance.detailPanel);
        Assert.Contains("1/97", overview.progress.text);

        overview.OpenCard(fire[3]);
        var block = detail.cardTypes.Single(type => type.cardAttrType == CardAndSlotAttr.火);
        Assert.Equal([ownedCard, .. fire[..^1]], block.cardByAttrType);
        Assert.Equal(fire[3], detail.cardId);
        Assert.True(detail.btn_find.ActiveSelf);
        World.All<DetailManualCard>().First(card => card.cardId == fire[2]).OnClickCard();
        Assert.Equal(fire[2], detail.cardId);

        ManualPanel.Instance.OnClose();
        Assert.True(overview.Object.ActiveSelf);
        Assert.Equal(0, returnCount);
        ManualPanel.Instance.OnClose();
        ManualPanel.Instance.OnClose();
        Assert.Equal(1, returnCount);
    }
}
