namespace Game.Data;

/// <summary>The skins of the heroes.</summary>
public sealed partial class DataManager
{
    /// <summary>The skin's item id; the hero's own when the skin has no row.</summary>
    public int GetSkinId(int heroId, int skinIndex)
    {
        var skins = ConfigData.Instance.skinConfigData.GetValueOrDefault(heroId);
        if (skins?.GetValueOrDefault(skinIndex) is { } skin) return skin.SkinId;
        DravoLog.Error($"hero {heroId} has no skin {skinIndex}");
        return heroId;
    }

    public int GetSkinIndex(int heroId) => UPlayerUtils.GetInt($"skinIndex_{heroId}", 0);
    public void SetSkinIndex(int heroId, int skinIndex) => UPlayerUtils.Save($"skinIndex_{heroId}", skinIndex);

    public List<int> GetSkinItemIds(int heroId) => ConfigData.Instance.skinConfigData[heroId].Values.Select(skin => skin.SkinId).ToList();

    /// <summary>The hero that the skin belongs to, or 0.</summary>
    public int GetPlayerIdBySkinId(int skinId)
        => ConfigData.Instance.skinConfigData.Values.SelectMany(skins => skins.Values).FirstOrDefault(skin => skin.SkinId == skinId)?.id ?? 0;
}
