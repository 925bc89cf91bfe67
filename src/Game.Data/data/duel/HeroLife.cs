namespace Game.Data;

/// <summary>The remaining life of each hero, as a share from 0 to 1. Every change is saved, so restarting the game heals nobody.</summary>
public sealed class HeroLife
{
    private readonly string key;
    private readonly OrderedDictionary<int, float> fractions = [];

    public int Count => fractions.Count;

    public float this[int heroId]
    {
        get => fractions[heroId];
        set
        {
            fractions[heroId] = value;
            Save();
        }
    }

    public HeroLife(string key)
    {
        this.key = key;
        foreach (var entry in UPlayerUtils.GetString(key, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(',') is [var hero, var fraction]) fractions[Texts.ToInt(hero)] = Texts.ToFloat(fraction);
        }
    }

    public bool TryGetValue(int heroId, out float fraction) => fractions.TryGetValue(heroId, out fraction);

    public void Clear()
    {
        fractions.Clear();
        Save();
    }

    private void Save() => UPlayerUtils.Save(key, string.Concat(fractions.Select(hero => $"{hero.Key},{Texts.Of(hero.Value)};")));
}
