namespace Game.Data;

/// <summary>The remaining life of each hero, as a share from 0 to 1. Every change is saved, so restarting the game heals nobody.</summary>
public sealed class HeroLife
{
    private readonly string key;
    private readonly OrderedDictionary<int, float> shares = [];

    public int Count => shares.Count;

    public float this[int heroId]
    {
        get => shares[heroId];
        set
        {
            shares[heroId] = value;
            Save();
        }
    }

    public HeroLife(string key)
    {
        this.key = key;
        foreach (var entry in UPlayerUtils.GetString(key, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(',') is [var hero, var share]) shares[Texts.ToInt(hero)] = Texts.ToFloat(share);
        }
    }

    public bool TryGetValue(int heroId, out float share) => shares.TryGetValue(heroId, out share);

    public void Clear()
    {
        shares.Clear();
        Save();
    }

    private void Save() => UPlayerUtils.Save(key, string.Concat(shares.Select(hero => $"{hero.Key},{Texts.Of(hero.Value)};")));
}
